/*
 * Builds icon documents as text: `mark` turns a drawing into a scaled group, and `svg` wraps such
 * pieces, in the order given, in a root that states its size.
 */
import type { IconDrawing } from './draw';

/** An icon drawing as a square of the given size inside a document. */
export function mark(drawing: IconDrawing, color: string, size: number, x = 0, y = 0): string {
  // Only `d` and `line` are read, so `color` replaces any fill the drawing has. A `line` that is
  // absent or 0 means a filled shape. Its width is in units of the 1024 canvas and shrinks with
  // the drawing: 64 at size 16 comes out as 1.
  const paths = drawing.map(({ d, line }) =>
    line
      ? `<path d="${d}" fill="none" stroke="${color}" stroke-width="${line}" stroke-linecap="round" stroke-linejoin="round"/>`
      : `<path d="${d}" fill="${color}"/>`,
  );
  // SVG applies the scale first and the shift second, so `x` and `y` count in units of the
  // document. With size 16 and x 3, the canvas edge at 1024 lands on 16 and then on 19.
  return `<g transform="translate(${x} ${y}) scale(${size / 1024})">${paths.join('')}</g>`;
}

type Size = number | readonly [width: number, height: number];

export function svg(title: string, size: Size, ...content: string[]): string {
  const [width, height] = typeof size === 'number' ? [size, size] : size;
  // The XML declaration has to be the very first text, hence no line break after the opening
  // quote. Size and `viewBox` come from the same two numbers, which the document test relies on.
  return `<?xml version="1.0" encoding="UTF-8"?>
<svg width="${width}px" height="${height}px" viewBox="0 0 ${width} ${height}" version="1.1" xmlns="http://www.w3.org/2000/svg"><title>${title}</title>${content.join('')}</svg>`;
}
