/*
 * Sample inputs for the hazard symbols, keyed by class name, with the parts that each listed input
 * draws.
 */
import type { Samples } from '../samples';

const points = '0 0,80 30';

/**
 * The place after the > is the cursor, and a number in brackets counts the points on a path. With
 * the rim 8 away the filled circle gets radius 2 and the outer one 8. The polluted area ignores
 * its cursor at 40 0 and ends at 10 20.
 */
export const samples: Samples = {
  NucleusAirExplodeCircleAlgorithm: {
    points,
    drawn: { '0 0 > 0 8': ['Polygon 0 2 (201) 0 2', 'Polyline 0 8 (201) 0 8'] },
  },
  NucleusGroundExplodeCircleAlgorithm: {
    points,
    fixed: ['direction'],
    drawn: {
      '0 0,0 8': ['Polygon 0 2 (201) 0 2', 'Polyline 2.4 -2,-2.4 -2', '0 8 (201) 0 8'],
    },
  },
  RadioactiveGroundInjuryAreaAlgorithm: {
    points,
    drawn: {
      '0 0,0 10 > 4 4': [
        'Polyline 5 8.66 (61) -5 8.66',
        '3.75 6.495 (61) -3.75 6.495',
        '2.5 4.33 (61) -2.5 4.33',
        '3.75 6.495 (101) -3.75 6.495',
        '0 0,0 10',
        '0 0,5 8.66',
        '0 0,-5 8.66',
        'Point 0 2.5',
        'Point 0 6.125',
        'Point 0 8.75',
      ],
    },
  },
  PollutedAreaAlgorithm: {
    points: '0 0,20 80,60 90,100 60,110 0',
    drawn: { '0 0,10 20 > 40 0': ['Polyline 0 0 (101) 10 20'] },
  },
  PoisonCloudHazardAlgorithm: {
    points,
    drawn: {
      '0 0,8 0': [
        'Polyline 1 0 (201) 1 0',
        '0 0,8 0',
        '0 1,0 -1',
        '0 1,7.727 2.071',
        '0 -1,7.727 -2.071',
        '7.727 -2.071 (31) 7.727 2.071',
      ],
    },
  },
};
