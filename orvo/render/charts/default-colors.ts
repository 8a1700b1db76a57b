/** Of the items of a chart, in their order, and of their entries in the legend. */
export const defaultColors = [
  ...['#c23531', '#2f4554', '#61a0a8', '#d48265', '#91c7ae', '#749f83', '#ca8622', '#bda29a'],
  ...['#6e7074', '#546570', '#c4ccd3'],
];
