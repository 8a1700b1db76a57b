/*
 * Pairs the symbols with points and expected shapes. At length 15 the gap runs from 7 to 9 and the
 * box is 15/23 wide, which puts its near side at -0.652 and its far side at -0.978.
 */
import type { Samples } from '../samples';

const points = '0 0,70 30,130 0';

export const samples: Samples = {
  HelicopterTransportAlgorithm: {
    points,
    drawn: {
      '0 0,15 0': [
        'Polygon 14.654 0.261,15.519 0,14.654 -0.261,15 0,14.654 0.261',
        'Polyline 7 0.429,9 0.857',
        '7 0.857,9 0.429',
        '7.6 -0.652,7.6 -0.978,8.4 -0.978,8.4 -0.652,7.6 -0.652',
        '8 0.643,8 -0.652',
        '...',
      ],
    },
  },
  WaterAgeAlgorithm: {
    points,
    drawn: {
      '0 0,7 0': [
        '...',
        '3.2 -0.14,3.2 0.14,3.5 0.14,3.5 -0.14',
        '3 0 (103) 4 0',
        '3 0 (103) 4 0',
        '0 0 (44) 3 0',
        '4 0 (44) 7 0',
      ],
    },
  },
  PolygonTextAlgorithm: {
    points: '0 0,40 60,100 50,80 0',
    drawn: { '0 0 > 10 4': ['Polyline 0 0,10 4', 'Point 5 2'] },
  },
};
