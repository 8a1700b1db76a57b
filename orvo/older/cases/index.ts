export * from './features';
export * from './geometry';
