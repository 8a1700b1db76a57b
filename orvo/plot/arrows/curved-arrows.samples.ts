/*
 * Control points for the curved arrows, with the expected shapes for one of them.
 */
import type { Samples } from '../samples';

/**
 * The dart's tip at 134.5 lies past the line's end at 130.
 */
export const samples: Samples = {
  CurveArrowAlgorithm: {
    points: '0 0,60 40,120 0',
    drawn: {
      '0 0,130 0': [
        'Polygon 127 2.476,134.5 0,127 -2.476,130 0,127 2.476',
        'Polyline 0 0 (101) 130 0',
      ],
    },
  },
  DoubleArrowAlgorithm: { points: '100 0,0 0,-30 200,130 200' },
  MultiArrowAlgorithm: { points: '0 0,10 50,0 100,40 0,50 60,60 110,80 0,100 50,130 90' },
  SwallowtailArrowAlgorithm: { points: '0 0,30 0,20 80,60 130' },
};
