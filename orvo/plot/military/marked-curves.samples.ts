/*
 * Expected drawings of curves that break off in the middle to make room for a sign. On a length of
 * 13 the curve stops at 6 and goes on at 7, with the sign between 6.05 and 6.95, and the arrow
 * head reaches past the end to 13.45. Entries with points alone state no coordinates to draw.
 */
import type { Samples } from '../samples';

const points = '0 0,70 30,130 0';

export const samples: Samples = {
  AirMobileAlgorithm: {
    points,
    drawn: {
      '0 0,13 0': [
        'Polygon 12.7 0.248,13.45 0,12.7 -0.248,13 0,12.7 0.248',
        'Polyline 6.23 0,6.23 0.18,6.05 0,6.23 0,6.05 -0.18,6.23 0,6.23 -0.18',
        '6.41 0.27,6.725 0,6.41 -0.27',
        '6.05 0,6.95 0',
        '0 0 (48) 6 0',
        '7 0 (48) 13 0',
      ],
    },
  },
  AirwayAlgorithm: { points },
  AntiAirCraftForceAlgorithm: {
    points,
    drawn: {
      '0 0,1300 0': [
        'Polygon 685 5,693 0,685 -5,699 0,685 5',
        '1270 24.762,1345 0,1270 -24.762,1300 0,1270 24.762',
        'Polyline 610 0,693 0',
        '630 10,640 0,630 -10',
        '610 -10,610 10',
        '640 10,680 10',
        '640 -10,680 -10',
        '0 0 (47) 598 0',
        '700 0 (48) 1300 0',
      ],
    },
  },
  ArtilleryAlgorithm: { points },
  MotorbikeTeamAlgorithm: {
    points,
    drawn: { '0 0,1300 0': ['...', '797.333 -17.333 (361) 797.333 -17.333'] },
  },
};
