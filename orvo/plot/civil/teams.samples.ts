/*
 * Sample inputs for the teams with a rectangular frame, with drawings for curves that start to the
 * right and to the left.
 */
import type { Sample, Samples } from '../samples';

/**
 * The middle point lies off the straight line, so the route is a real curve.
 */
const sample: Sample = { points: '0 0,15 6,31 0' };
/** The emblem or the label keeps to one side of the map. */
const sided: Sample = { ...sample, fixed: ['direction'] };

/**
 * The text mark of a repair team stays at y = -1.5 whichever way the curve starts. The transport
 * emblem likewise keeps its long edge at y = -0.45 on a curve that starts to the left, because its
 * frame is mirrored there.
 */
export const samples: Samples = {
  Disguise: sided,
  Rescue: {
    ...sample,
    drawn: {
      '0 0,10 0,31 0': [
        'Polygon 30.285 0.59,32.073 0,30.285 -0.59,31 0,30.285 0.59',
        'Polyline 0 0 (101) 31 0',
        '0 -0.75,-3 -0.75,-3 0.75,0 0.75,0 -0.75',
        '-0.9 -0.375,-2.1 -0.375',
        '-2.1 0.375,-0.9 0.375',
        '-1.5 -0.375,-1.5 0.375',
      ],
    },
  },
  MedicalTeam: sample,
  PreventionTeam: sided,
  SecurityBlockAde: sample,
  CommunicateTeam: sample,
  FireFightingTeam: sample,
  MaterialSupport: sample,
  ElectricRepairTeam: {
    ...sided,
    drawn: { '0 0,10 0,31 0': ['...', 'Point 1 -1.5'], '31 0,20 0,0 0': ['...', 'Point 30 -1.5'] },
  },
  WaterwayRepairTeam: sided,
  PipeLineRepairTeam: sided,
  GaspipeRepairTeam: sided,
  RailRoadRepairTeam: sided,
  HighwayRepairTeam: sided,
  BridgeRepairTeam: sided,
  TransportTeam: {
    ...sided,
    drawn: {
      '31 0,20 0,0 0': [
        '...',
        '31.6 -0.45,33.4 -0.45,33.4 0.45,32.2 0.45,32.2 0.375,31.75 0,31.6 0,31.6 -0.45',
      ],
    },
  },
  CivilDefenceTeam: { ...sample, drawn: { '0 0,10 0,31 0': ['...', 'Point -1.5 0'] } },
};
