/** The texts of a page that are too pale to be read in sunlight, each with its contrast to what lies beneath. */
export function paleTexts(body: HTMLElement): string[] {
  // A ratio below this is reported, and exactly 4.5 passes.
  const LEAST = 4.5;
  type Colour = [red: number, green: number, blue: number, alpha: number];

  const read = (text: string): Colour => {
    // Takes the numbers in the order they stand. A colour without a fourth number, such as
    // `rgb(255 0 0)`, is opaque.
    const [red = 0, green = 0, blue = 0, alpha = 1] = (text.match(/[\d.]+/g) ?? []).map(Number);
    return [red, green, blue, alpha];
  };
  const over = ([r, g, b, alpha]: Colour, [x, y, z]: Colour): Colour => {
    // Black at half alpha over white gives 0 * 0.5 + 255 * 0.5 = 127.5 for each channel.
    const mix = (top: number, under: number) => top * alpha + under * (1 - alpha);
    return [mix(r, x), mix(g, y), mix(b, z), 1];
  };
  const luminance = ([r, g, b]: Colour) => {
    const [red, green, blue] = [r, g, b].map(value =>
      value / 255 <= 0.03928 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4,
    ) as [number, number, number];
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  };
  const contrast = (one: Colour, other: Colour) => {
    // Sorting makes the order of the arguments irrelevant. White against black gives 1.05 / 0.05 =
    // 21, equal colours give 1.
    const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
    return (light + 0.05) / (dark + 0.05);
  };

  /** What lies beneath an element's text, and how much of the text shows. */
  const ground = (element: Element): Colour => {
    // Climbs to the root, beneath which white is assumed, then lays each background over the
    // result on the way back.
    const under = element.parentElement ? ground(element.parentElement) : read('rgb(255 255 255)');
    return over(read(getComputedStyle(element).backgroundColor), under);
  };
  // Opacities multiply along the ancestors: 0.5 within 0.5 leaves 0.25.
  const opacity = (element: Element | null): number =>
    element ? Number(getComputedStyle(element).opacity) * opacity(element.parentElement) : 1;

  const found: string[] = [];
  const measure = (element: Element, text: string, colour: string) => {
    const [red, green, blue, alpha] = read(colour);
    const beneath = ground(element);
    const seen = over([red, green, blue, alpha * opacity(element)], beneath);
    const ratio = contrast(seen, beneath);
    // Fully transparent text is skipped, as it isn't meant to be seen.
    if (alpha && ratio < LEAST) found.push(`${text.trim()}: ${ratio.toFixed(1)}`);
  };

  for (const element of body.querySelectorAll('*')) {
    if (!element.checkVisibility?.({ visibilityProperty: true })) continue;
    // Only an element's own text nodes count, or each ancestor would report the same text again.
    const own = [...element.childNodes].filter(({ nodeType }) => nodeType === Node.TEXT_NODE);
    const text = own.map(({ textContent }) => textContent).join('');
    if (text.trim()) measure(element, text, getComputedStyle(element).color);
    const { placeholder, value } = element as HTMLInputElement;
    // A value covers its placeholder, so just one of them is measured. The `in` check leaves out
    // buttons and options, which have values but no placeholder.
    if (value && 'placeholder' in element) measure(element, value, getComputedStyle(element).color);
    else if (placeholder) {
      measure(element, placeholder, getComputedStyle(element, '::placeholder').color);
    }
  }
  return found;
}
