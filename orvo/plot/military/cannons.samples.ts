/*
 * Expected drawings in a triangle with sides of 30, 50 and 40. A fifth of the 120 round it is 24,
 * and its middle is 10 13.333, so the long bar runs from -2 to 22.
 */
import type { Sample, Samples } from '../samples';

const sample: Sample = { points: '0 0,30 0,0 40', fixed: ['direction'] };

export const samples: Samples = {
  CannonAlgorithm: {
    ...sample,
    drawn: {
      '0 0,30 0,0 40': [
        'Polyline 0 0,30 0,0 40,0 0',
        '-2 13.333,22 13.333',
        '4 10.933,16 10.933',
        '4 15.733,16 15.733',
        '22 10.933,22 15.733',
      ],
    },
  },
  ArtilleryManenCampmentAlgorithm: {
    ...sample,
    drawn: {
      '0 0,30 0,0 40': [
        'Polygon 12.4 20.533,10 27.733,7.6 20.533,10 22.933,12.4 20.533',
        'Polyline 0 0,30 0,0 40,0 0',
        '10 3.733,10 22.933',
        '7.6 10.933,7.6 18.133',
        '12.4 10.933,12.4 18.133',
        '15 -7.5 (226) 25 27.5',
        '25 27.5 (275) -10 20',
        '-10 20 (234) 15 -7.5',
      ],
    },
  },
};
