/*
 * One triangle of points serves all three rendezvous symbols, fixed in direction and size.
 */
import type { Sample, Samples } from '../samples';

const sample: Sample = { points: '1010 1010,1900 1200,1500 1800', fixed: ['direction', 'size'] };

export const samples: Samples = {
  ArmyRendezvousAreProperty: sample,
  MyRendezvousAreProperty: sample,
  TankRendezvousAreProperty: sample,
};
