/*
 * Sample inputs for the reserve teams, with the full drawing listed for one of them.
 */
import type { Sample, Samples } from '../samples';

const sample: Sample = { points: '0 0,15 6,31 0' };
/** The emblem keeps to one side of the map. */
const sided: Sample = { ...sample, fixed: ['direction'] };

/**
 * The ellipse has 361 points and starts and ends at 0 0, where the curve begins. The text mark
 * lies 1.5 behind that, in the middle of the frame.
 */
export const samples: Samples = {
  CivilDefenceReserveTeam: {
    ...sample,
    drawn: {
      '0 0,10 0,31 0': [
        'Polygon 30.285 0.59,32.073 0,30.285 -0.59,31 0,30.285 0.59',
        'Polyline 0 0 (101) 31 0',
        '0 0 (361) 0 0',
        'Point -1.5 0',
      ],
    },
  },
  RescueReserveTeam: sample,
  MedicalReverseTeam: sample,
  PreventionReserveTeam: sided,
  SecurityBlockAdeReserver: sample,
  CommunicateReserveTeam: sample,
  TransportReserveTeam: sided,
  FireFightingReserve: sample,
  DisguiseReserveTeam: sided,
  MaterialSupportReserve: sample,
};
