/*
 * Control points and expected strokes for the air defence lines, with coordinates large enough to
 * hold several units of 100000.
 */
import type { Sample, Samples } from '../samples';

const sample: Sample = { points: '0 0,1500000 800000,2600000 0', fixed: ['size'] };

/**
 * 750000 leaves 250000 after one period of 500000: the dash from 0 to 2 fits, and the one from 3
 * is empty, hence the final ''.
 */
export const samples: Samples = {
  AirDefenceLineCountryProperty: {
    ...sample,
    drawn: {
      '0 0,0 850000': [
        'Polyline 0 0,0 200000',
        '0 300000,0 400000',
        '0 500000,0 700000',
        '0 800000,0 850000',
      ],
      '0 0,750000 0': ['Polyline 0 0,200000 0', '300000 0,400000 0', '500000 0,700000 0', ''],
    },
  },
  AirDefencelineRegionProperty: sample,
  AirDefencelineDistrictProperty: sample,
  AirDefencelineResidentProperty: {
    ...sample,
    drawn: {
      '0 0,800000 0,800000 100000': [
        'Polyline 0 0,200000 0',
        '300000 150000,300000 -150000',
        '400000 150000,400000 -150000',
        '500000 0,700000 0',
        '700000 0,800000 0',
        '800000 0,800000 100000',
      ],
    },
  },
  AirDefencelineStreetProperty: sample,
};
