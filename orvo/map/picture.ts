import { Guid } from '../core/guid';

/** Draws a page element, with all that lies in it. Pictures from elsewhere must allow it. */
export async function pictureOf(target: HTMLElement): Promise<HTMLCanvasElement> {
  const { default: draw } = await import('html2canvas-pro');
  return draw(target, { useCORS: true, logging: false });
}

export async function savePicture(canvas: HTMLCanvasElement, name: string, type: string) {
  const png = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/png'));
  if (!png) throw new Error('The map is too large for a picture');
  const link = document.createElement('a');
  // The bytes stay those of a PNG: only the name that the host wants for them differs.
  link.href = URL.createObjectURL(new Blob([png], { type: `image/${type}` }));
  link.download = name || Guid.newGuid();
  link.click();
  // The download has begun by then.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

/** One page as large as the picture, a millimetre for each pixel. */
export async function savePage(canvas: HTMLCanvasElement, name: string) {
  const { jsPDF } = await import('jspdf');
  const { width, height } = canvas;
  const orientation = width < height ? 'portrait' : 'landscape';
  const page = new jsPDF({ orientation, unit: 'mm', format: [width, height] });
  page.addImage(canvas, 'PNG', 0, 0, width, height, undefined, 'FAST');
  page.save(`${name}.pdf`);
}
