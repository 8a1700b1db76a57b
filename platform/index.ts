export type * from './bridge.ts';
export { bridge } from './page.ts';
