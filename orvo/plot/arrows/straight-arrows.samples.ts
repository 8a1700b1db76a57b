/*
 * Control points and expected shapes for the straight arrows and the single point. What follows
 * `>` is the cursor.
 */
import type { Samples } from '../samples';

/**
 * With one point and a cursor, ShockWay is drawn whole, while Beeline and Simple show a plain
 * line. ShockWay over a length of 30 has a tail 30 / 3 = 10 to each side.
 */
export const samples: Samples = {
  PointAlgorithm: { points: '3 4', drawn: { '3 4 > 9 9': ['Point 3 4'] } },
  BeelineArrowAlgorithm: {
    points: '0 0,110 40',
    drawn: {
      '0 0,110 0': ['Polyline 0 0,105.6 0', 'Polygon 105.6 0,103.4 -2,110 0,103.4 2,105.6 0'],
      '0 0 > 5 5': ['Polyline 0 0,5 5'],
    },
  },
  ShockWayAlgorithm: {
    points: '0 0,110 40',
    drawn: {
      '0 0,30 0': ['Polygon 0 -10,24 -6,24 -15,30 0,24 15,24 6,0 10,0 -10'],
      '0 0 > 30 0': ['Polygon 0 -10,24 -6,24 -15,30 0,24 15,24 6,0 10,0 -10'],
    },
  },
  SlightnessArrowAlgorithm: {
    points: '0 0,110 40',
    drawn: {
      '0 0,1950 0': [
        'Polygon 0 -243.75,1755 -30,1618.5 -130,1950 0,1618.5 130,1755 30,0 243.75,0 -243.75',
      ],
    },
  },
  SimpleArrowAlgorithm: {
    points: '0 0,60 40,120 0',
    drawn: {
      '0 0,50 0,100 0': ['Polygon 0 20 (208) 0 20'],
      '0 0 > 5 5': ['Polyline 0 0,5 5'],
    },
  },
};
