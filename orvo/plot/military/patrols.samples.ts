/*
 * Pairs symbol names with points to plot and with the shapes that given inputs should produce. A
 * number in parentheses counts the points of a long path, written between its first and last.
 */
import type { Samples } from '../samples';

/**
 * Three points are the most these symbols accept, and here they bend the curve.
 */
const points = '0 0,70 30,130 0';

export const samples: Samples = {
  PatrolLeralAlgorithm: {
    points,
    drawn: {
      '0 0,100 0': [
        'Polyline 52 0 (361) 52 0',
        '49 1.732,50 0',
        '50 0,51 1.732',
        '2 1.732,0 1.732,0 0',
        '98 -1.732,100 -1.732,100 0',
        '...',
      ],
    },
  },
  RecceSearchAlgorithm: {
    points,
    drawn: {
      '0 0,100 0': ['Polyline 52 0 (361) 52 0', '49 1.732,48 3.118', '51 1.732,52 3.118', '...'],
    },
  },
  UnderProp2Algorithm: {
    points,
    drawn: {
      '0 0,90 0': [
        'Polyline 3.6 0,3.6 2',
        '4.5 0,4.5 2',
        '86.4 0,86.4 2',
        '85.5 0,85.5 2',
        '0 0 (101) 90 0',
      ],
    },
  },
  UnderProp3Algorithm: {
    points,
    drawn: { '0 0,90 0': ['...', '44.4 0,44.4 2', '45.6 0,45.6 2', '0 0 (101) 90 0'] },
  },
};
