/*
 * Sample inputs for the street symbols, with drawings on straight routes that make the offsets
 * easy to check.
 */
import type { Samples } from '../samples';

const points = '0 0,600000 400000,1200000 0';

/**
 * A length of 1000000 gives five stops and four dashes, the last ending at 800000. A length of
 * 390000 gives one stop and so an empty line.
 */
export const samples: Samples = {
  CompletedStreetAlgorithm: { points },
  PlanningStreetAlgorithm: {
    points,
    fixed: ['size'],
    drawn: {
      '0 0,500000 0,1000000 0': [
        'Polyline 100000 0,200000 0',
        '300000 0,400000 0',
        '500000 0,600000 0',
        '700000 0,800000 0',
      ],
      '0 0,100000 0,390000 0': ['Polyline'],
    },
  },
  UnestablishedStreetAlgorithm: {
    points,
    drawn: { '0 0,0 100,0 200': ['Polyline 1 0 (100) 1 198', '-1 0 (100) -1 198'] },
  },
  BlockAdelineAlgorithm: {
    points,
    drawn: {
      '0 0,0 200': ['Polyline 1 1,2 1', '-1 1,-2 1', '1 21,2 21', '...', '-1 0 (100) -1 198'],
    },
  },
  EvacuateAlgorithm: {
    points,
    drawn: {
      '0 0,200 0': ['Polygon 1 2,1.086 1.322,0.914 1.322,1 2', '...', '0 1 (100) 198 1'],
    },
  },
  WithdrawAlgorithm: { points: '0 0,90 0,150 60' },
};
