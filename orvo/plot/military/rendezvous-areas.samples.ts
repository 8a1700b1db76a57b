/*
 * Pairs the area symbols with three points and, for two of them, the shapes to expect. An outline
 * of 404 points ends where it starts.
 */
import type { Samples } from '../samples';

const points = '0 0,100 20,60 80';

export const samples: Samples = {
  RendezvousArea1Algorithm: { points, drawn: { '0 0,100 20 > 60 80': ['Polyline 0 0 (404) 0 0'] } },
  RendezvousArea2Algorithm: {
    points,
    drawn: {
      // A side due north, at places with few digits left for fractions.
      '13456789 0,13456789 1000,13457689 400': [
        'Polyline 13456789 1000 (404) 13456789 1000',
        'Polygon 13457171.209 770.793,13457268.069 797.702,13457234.881 702.838,13457171.209 770.793',
        '...',
      ],
    },
  },
  RendezvousArea3Algorithm: { points },
  RendezvousArea4Algorithm: { points },
};
