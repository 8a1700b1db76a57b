/** Symbols of a military situation. */

export * from './abatis-and-pipes';
export * from './attacks';
export * from './cannons';
export * from './entrenchments';
export * from './marked-curves';
export * from './midpoint-signs';
export * from './movements';
export * from './patrols';
export * from './rendezvous-areas';
export * from './repeated-marks';
export * from './tanks';
export * from './task-lines';
export * from './transports';
export * from './units';
