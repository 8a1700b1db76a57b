export * from './features';
export * from './formats';
export * from './geometry';
export * from './layers';
export * from './services';
export * from './symbols';
export * from './tiles';
export * from './tools';
