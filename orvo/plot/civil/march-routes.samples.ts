/*
 * Sample inputs for the symbols that follow a march route, with the parts that some of them draw
 * on straight routes.
 */
import type { Samples } from '../samples';

const points = '0 0,700 300,1300 0';

/**
 * Three dots stand for parts that are not listed. On a length of 1300 the second wheel has its
 * centre at 700 43.333 and radius 21.667, so its circle starts at 721.667.
 */
export const samples: Samples = {
  MarchOnFootProperty: {
    points,
    drawn: {
      '0 0,1300 0': [
        'Polygon 1270 24.762,1345 0,1270 -24.762,1300 0,1270 24.762',
        'Polyline 0 0 (101) 1300 0',
      ],
    },
  },
  MarchOnMotorProperty: {
    points,
    drawn: { '0 0,1300 0': ['...', '721.667 43.333 (361) 721.667 43.333'] },
  },
  AirDefendMarchProperty: {
    points,
    drawn: {
      '0 0,1000 0': ['...', '300 -20,400 -20', '600 -20,700 -20', '300 20,400 20', '600 20,700 20'],
    },
  },
  ArtilleryMarchProperty: { points },
  MissileProperty: { points },
  ReceivingTeamProperty: {
    points,
    drawn: {
      '0 0,90 0': [
        'Polygon 90 0,87.923 -2,93.115 0,87.923 2,90 0',
        'Polyline 14.4 0 (85) 90 0',
        '0 -4,0 4,13.846 4,13.846 -4,0 -4',
        '6.923 4,3.459 -4',
        '6.923 4,10.387 -4',
      ],
    },
  },
  DeliveryWayProperty: { points, drawn: { '0 0,1300 0': ['...', 'Point 650 0'] } },
};
