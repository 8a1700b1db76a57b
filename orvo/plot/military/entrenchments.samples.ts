/*
 * Expected drawings of rows along a curve, with two edge cases. A line of 100000 is too short for
 * a single loop of 140000, so nothing is drawn. A trench from 5 5 to 5 5 has no length and keeps
 * its curve without ticks.
 */
import type { Samples } from '../samples';

const points = '0 0,70 30,130 0';

export const samples: Samples = {
  AbatisAlgorithm: {
    points: '0 0,700000 300000,1300000 0',
    fixed: ['size'],
    drawn: {
      '0 0,100000 0': ['Polyline'],
      // All loops of a line due north stand on its left.
      '1.1 1000.7,1.1 1722000': ['...', '-83407.103 1494464.035,-77998.9 1490327.017'],
    },
  },
  TrenchAlgorithm: {
    points,
    drawn: {
      '0 0,8700 0': [
        'Polyline 300 58,300 0',
        '250 58,250 0',
        '600 58,600 0',
        '...',
        '8350 58,8350 0',
        '0 0 (101) 8700 0',
      ],
      '5 5,5 5': ['Polyline 5 5 (101) 5 5'],
    },
  },
  StakeAlgorithm: {
    points,
    drawn: {
      '0 0,1200 0': ['Polyline 10 6.6,10 -6.6', '20 6.6,20 -6.6', '...', '1200 6.6,1200 -6.6'],
    },
  },
  LaighstakeAlgorithm: {
    points,
    drawn: {
      '0 0,800 0': ['Polyline 0 5,10 -5', '4 -3,7 2,2 -1', '10 -5,20 5', '...'],
    },
  },
};
