/*
 * Pairs the two dashed lines with points. At length 13, a step is 0.325 and a gap 13/160, so the
 * first dash runs from 0.081 to 0.325.
 */
import type { Samples } from '../samples';

const points = '0 0,70 30,130 0';

export const samples: Samples = {
  CurrentTaskLineAlgorithm: {
    points,
    drawn: {
      '0 0,13 0': [
        'Polyline 0.081 0,0.325 0',
        '...',
        '12.606 0,12.85 0',
        '6.143 0.071,6.286 -0.071',
        '6.143 -0.071,6.286 0.071',
        '6.429 0.071,6.571 -0.071',
        '6.429 -0.071,6.571 0.071',
        '6.714 0.071,6.857 -0.071',
        '6.714 -0.071,6.857 0.071',
      ],
    },
  },
  LatterTaskLineAlgorithm: { points },
};
