/**
 * Makes `inert` work in a document whose browser doesn't know it: what lies in such an element gets
 * neither taps nor the focus.
 */
export function knowInert(view: Window & typeof globalThis): void {
  const { document, HTMLElement } = view;
  if ('inert' in HTMLElement.prototype) return;
  const leave = () => {
    const focused = document.activeElement as HTMLElement | null;
    if (focused?.closest('[inert]')) focused.blur();
  };
  Object.defineProperty(HTMLElement.prototype, 'inert', {
    get() {
      return this.hasAttribute('inert');
    },
    set(isInert) {
      this.toggleAttribute('inert', !!isInert);
      leave();
    },
  });
  const style = document.createElement('style');
  style.textContent = '[inert], [inert] * { pointer-events: none !important; }';
  document.head.append(style);
  document.addEventListener('focusin', leave);
  // The focus went to another document, which may be that of a frame in here.
  view.addEventListener('blur', () => setTimeout(leave));
}
