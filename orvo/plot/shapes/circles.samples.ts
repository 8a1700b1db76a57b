/*
 * Shows round shapes made from two or three control points, degenerate input included. With 0 0,
 * 10 0 and 20 0 in one line no arc exists, and the area shrinks to its chord from 0 0 to 10 0.
 */
import type { Samples } from '../samples';

export const samples: Samples = {
  CircleAlgorithm: {
    points: '0 0,40 20',
    drawn: { '0 0 > 0 10': ['Polygon 0 10 (101) 0 10'] },
  },
  EllipseAlgorithm: {
    points: '0 0,100 60',
    fixed: ['direction'],
    drawn: { '0 0,4 2': ['Polygon 4 1 (361) 4 1'] },
  },
  ArcAlgorithm: {
    points: '0 0,100 0,30 40',
    drawn: {
      '0 0,10 0,5 3': ['Polygon 0 0 (126) 0.04 0.074'],
      '0 0,10 0,20 0': ['Polygon 0 0,10 0'],
      '0.1 0.2,0.2 0.1,0.7 -0.4': ['Polygon 0.1 0.2,0.2 0.1'],
    },
  },
  CamberAlgorithm: {
    points: '0 0,100 0,30 40',
    drawn: {
      '0 0,10 0,5 3': ['Polyline 10 0 (126) 0 0'],
      '0 0,10 0,10 0': ['Polyline 0 0,10 0'],
    },
  },
  SectorAlgorithm: {
    points: '0 0,80 0,30 60',
    drawn: { '0 0,10 0,0 5': ['Polygon 0 0 (94) 0 0'] },
  },
};
