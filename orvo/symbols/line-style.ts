/**
 * Dash patterns by the `style` of lines and borders: lengths drawn and left out in turn. An empty
 * one is a solid line.
 */
export const LineStyle = [[7, 3], [3, 3, 1, 3], [4, 3, 2, 3, 2, 3], [2, 3], [], []];

export const solid = 5;
