/*
 * Gives every unit symbol the same three control points. The worked drawing follows one of them
 * along a level route: arrow head, curve and box come first, then its three emblem strokes.
 */
import type { Samples } from '../samples';

const points = '0 0,40 15,80 0';

export const samples: Samples = {
  ArmyAlgorithm: {
    points,
    drawn: {
      '0 0,155 0,310 0': [
        'Polygon 302.846 5.905,320.731 0,302.846 -5.905,310 0,302.846 5.905',
        'Polyline 0 0 (101) 310 0',
        '0 -10,-20 -10,-20 10,0 10,0 -10',
        '-8 -4,-10 4',
        '-16 -4,-12 4',
        '-2 0,-7 0',
      ],
    },
  },
  ArsenalProperty: { points },
  ExpertProtectAlgorithm: { points },
  FireProtectAlgorithm: { points },
  MedicalCureAlgorithm: { points },
  PowerRepairAlgorithm: { points },
  ProchymicAlgorithm: { points },
  ProjectAlgorithm: { points },
  ProsuccorAlgorithm: { points },
};
