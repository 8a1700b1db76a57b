/*
 * Shows expected marks at lengths where a unit is 1. At length 80, sixteen marks would fit but
 * fifteen are drawn, leaving the plain stretch from 75 to 80.
 */
import type { Samples } from '../samples';

export const samples: Samples = {
  FinderLineAlgorithm: {
    points: '0 0,60 35,130 0',
    drawn: {
      '0 0,80 0': [
        'Polyline 0 0,3 0',
        '3 -1,3 1',
        '5 0,8 0',
        '8 -1,8 1',
        '5 -1,5 1',
        '...',
        '70 -1,70 1',
        '75 0,80 0',
      ],
    },
  },
  ForbidFlyLineAlgorithm: {
    points: '0 0,60 35,130 0',
    drawn: {
      '0 0,160 0': [
        'Polygon 3 0,4 0,3.5 1.715,3 0',
        '...',
        '145 0,147 0',
        '150 0,152 0',
        '155 0,160 0',
      ],
    },
  },
};
