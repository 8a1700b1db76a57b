/*
 * Control points and expected shapes for the cables, including lines drawn from right to left.
 */
import type { Sample, Samples } from '../samples';

const sample: Sample = { points: '0 0,600 200,1000 0', fixed: ['direction'] };

/**
 * On a line of 1000 the ring spans 450 to 500, so its center is 475 and its radius 25. Drawn
 * backwards, UndergroundCable still has its bar above, at y = 25.
 */
export const samples: Samples = {
  AerialCable: {
    ...sample,
    drawn: {
      '0 0,1000 0': [
        'Polyline 487.5 21.651,487.5 46.651',
        '462.5 21.651,462.5 46.651',
        '500 0 (361) 500 0',
        '0 0,450 0',
        '500 0,1000 0',
        'Point 475 0',
      ],
    },
  },
  AerialCable1: sample,
  CoaxialCable: {
    ...sample,
    drawn: { '0 0,1000 0': ['Polygon 480 0 (361) 480 0', '...', '500 0,1000 0'] },
  },
  TelecoCable: sample,
  TelecoCable1: {
    ...sample,
    drawn: {
      '1000 0,0 0': ['...', '520 -5,510 0,520 5', '540 0,510 0', 'Point 500 0'],
    },
  },
  UnderWaterCable: sample,
  UnderWaterCable1: sample,
  UndergroundCable: { ...sample, drawn: { '1000 0,0 0': ['Polyline 550 25,500 25', '...'] } },
  UndergroundCable1: sample,
};
