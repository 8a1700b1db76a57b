/*
 * Expected drawings of the barred zigzags and the pipes, listed by the control points that give
 * them. On a pipe of 800 the ring radius is 2: dashes of 6 start 10 apart, and 79 of them leave a
 * rest from 790 to 800. A number in brackets counts a line's points.
 */
import type { Samples } from '../samples';

const points = '0 0,70 30,130 0';

export const samples: Samples = {
  LineAbatis1Algorithm: {
    points,
    drawn: {
      '0 0,800 0': [
        'Polyline 0 5,10 -5',
        '3 -2,7 2',
        '10 -5,20 5',
        '...',
        '780 5,790 -5',
        '783 -2,787 2',
      ],
    },
  },
  LineAbatis2Algorithm: {
    points,
    drawn: { '0 0,800 0': ['Polyline 0 5,10 -5', '4 -3,8 1', '2 -1,6 3', '10 -5,20 5', '...'] },
  },
  LineAbatis3Algorithm: { points },
  PipeLayingAlgorithm: {
    points: '0 0,512 0',
    fixed: ['direction'],
    drawn: {
      '0 0,0 0,800 0': [
        'Polyline 0 0,6 0',
        '5 0 (1000) 5 -0.013',
        '10 0,16 0',
        '...',
        '785 0 (1000) 785 -0.013',
        '790 0,800 0',
      ],
      '0 0 > 800 0': ['Polyline 0 0,800 0'],
      '0 0,800 0 > 800 0': ['Polyline 0 0,6 0', '5 0 (1000) 5 -0.013', '...'],
    },
  },
  FixedPipeLayingAlgorithm: {
    points: '0 0,512 0',
    drawn: {
      '0 0,800 0': ['Polygon 5 0 (1001) 5 0', '...', '780 0,786 0', '790 0,800 0'],
    },
  },
};
