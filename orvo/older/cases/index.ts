export * from './features';
export * from './geometry';
export * from './layers';
export * from './tools';
export * from './services';
export * from './tiles';
