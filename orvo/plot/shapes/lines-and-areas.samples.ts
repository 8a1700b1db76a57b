/*
 * Shows lines, curves and polygons with their worked drawings, some of them unfinished with a
 * cursor as the next point.
 */
import type { Samples } from '../samples';

/**
 * For the rectangle the third point counts only by its distance from the first side: 5 4 gives a
 * width of 4. The regular polygon with one point and a cursor at 3 4 has radius 5 and 1 + 2 = 3
 * corners.
 */
export const samples: Samples = {
  PolylineAlgorithm: {
    points: '0 0,40 40,80 0,120 40',
    drawn: {
      '0 0,10 0 > 10 5': ['Polyline 0 0,10 0,10 5'],
      '0 0,10 0': ['Polyline 0 0,10 0'],
    },
  },
  PolygonAlgorithm: {
    points: '0 0,40 60,100 50,80 0',
    drawn: {
      '0 0,10 0,10 10': ['Polygon 0 0,10 0,10 10,0 0'],
      '0 0 > 5 5': ['Polygon 0 0,5 5,0 0'],
    },
  },
  CurveAlgorithm: {
    points: '0 0,40 40,80 0,120 40',
    drawn: { '0 0,0 0,10 0 > 10 0': ['Polyline 0 0 (101) 10 0'] },
  },
  CloseCurveAlgorithm: { points: '0 0,40 60,100 50,80 0' },
  RectangleAlgorithm: {
    points: '0 0,100 20,60 60',
    drawn: {
      '0 0,10 0,5 4': ['Polygon 0 0,10 0,10 4,0 4'],
      '0 0,10 0,5 -4': ['Polygon 0 0,10 0,10 -4,0 -4'],
    },
  },
  RectangleAlgorithm2: {
    points: '0 0,100 60',
    fixed: ['direction'],
    drawn: { '0 0,4 3': ['Polygon 0 0,0 3,4 3,4 0,0 0'] },
  },
  ExactPolygonAlgorithm: {
    points: '0 0,10 0,20 0,50 0',
    fixed: ['direction'],
    drawn: { '0 0 > 3 4': ['Polygon 0 5,4.33 -2.5,-4.33 -2.5,0 5'] },
  },
};
