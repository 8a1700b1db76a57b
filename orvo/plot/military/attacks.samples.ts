/*
 * Expected drawings of the attack signs, on lengths that give round proportions. A curve of 60 has
 * squares of side 1. A line of 8 has a circle of radius 1, and its arc ends at 8 cos 15 = 7.727
 * and 8 sin 15 = 2.071 to either side.
 */
import type { Samples } from '../samples';

const points = '0 0,70 30,130 0';

/**
 * In the sample with a pointer at 3 3, two points are already set, so the pointer changes nothing.
 */
export const samples: Samples = {
  AttackOrderAlgorithm: {
    points,
    drawn: {
      '0 0,15 0': [
        'Polygon 7.7 1.2,7.5 1.5,7.3 1.2,7.5 2,7.7 1.2',
        'Polyline 0 0 (101) 15 0',
        '7.5 0,7.5 1.5',
      ],
    },
  },
  AttackTurnDefend1Algorithm: { points },
  AttackTurnDefend2Algorithm: {
    points,
    drawn: {
      '0 0,15 0': [
        'Polyline 5.8 0,6.15 0.6,6.5 0,6.15 -0.6,5.8 0',
        '8.5 0,8.85 0.6,9.2 0,8.85 -0.6,8.5 0',
        '7.5 0,7.5 2',
        '0 0 (40) 5.8 0',
        '6.5 0 (15) 8.5 0',
        '9.2 0 (40) 15 0',
      ],
    },
  },
  AttackTurnDefend3Algorithm: {
    points,
    drawn: {
      '0 0,15 0': [
        'Polyline 6 0 (188) 6 0',
        '8.5 0 (188) 8.5 0',
        '6.45 0 (361) 6.45 0',
        '8.95 0 (361) 8.95 0',
        '7.5 0,7.5 2',
        '...',
        '9 0 (41) 15 0',
      ],
    },
  },
  ImportantPlaceAlgorithm: {
    points,
    drawn: {
      '0 0,60 0': [
        'Polygon 0 0,0 1,1 1,1 0,0 0',
        '60 0,60 1,59 1,59 0,60 0',
        '29.5 0,29.5 1,30.5 1,30.5 0,29.5 0',
        '...',
      ],
    },
  },
  OriginalBirthAlgorithm: {
    points: '0 0,80 30',
    drawn: {
      '0 0,8 0 > 3 3': [
        'Polyline 0 1 (101) 0 1',
        '0 0,8 0',
        '7.727 -2.071 (31) 7.727 2.071',
        '0 1,7.727 2.071',
        '0 -1,7.727 -2.071',
        '0 1,0 -1',
      ],
    },
  },
};
