/** Symbols of civil air defence and emergency teams. */

export * from './air-defence-lines';
export * from './cables';
export * from './control-lines';
export * from './hazards';
export * from './march-routes';
export * from './rendezvous-areas';
export * from './reserve-teams';
export * from './streets';
export * from './teams';
export * from './wires';
