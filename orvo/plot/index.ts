/** The plot framework, its plane geometry, and the plot symbols by family. */

export * from './arrows';
export * from './civil';
export { Gmath } from './gmath';
export * from './military';
export { Plot } from './plot';
export { PlotAlgorithm } from './plot-algorithm';
export * from './shapes';
export * from './tools';
