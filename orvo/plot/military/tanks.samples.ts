/*
 * Pairs the tank symbols with points and with shapes expected on a straight line of length 150.
 * That length gives round units: 150/50 is 3 for the tips and bars of the first symbol, and 4 *
 * 150/150 is 4 for the attack and column symbols.
 */
import type { Samples } from '../samples';

/**
 * Used for all the symbols here; the middle point lies off the line between the others, so the
 * curve bends.
 */
const points = '0 0,70 30,130 0';

export const samples: Samples = {
  MusketerByTankAlgorithm: {
    points,
    drawn: {
      '0 0,150 0': [
        'Polygon 146.538 3,155.192 0,146.538 -3,150 0,146.538 3',
        'Polyline 60 0,65 3,70 0,65 -3,60 0',
        '65 3,62 3,65 3,68 3',
        '85 3,80 0,85 -3,90 0',
        '85 3,88 3,85 3,82 3',
        '...',
        '85 3 (41) 150 0',
      ],
    },
  },
  TankAndMusketerAlgorithm: {
    points,
    drawn: {
      '0 0,150 0': [
        '...',
        '64.176 0 (361) 64.176 0',
        '80.769 0,86.538 2.857,92.308 0,86.538 -2.857,80.769 0',
        '0 0 (40) 57.692 0',
        '69.231 0,70.5 0,72 0,73.5 0,75 0,76.5 0,78 0,79.5 0,80.769 0',
        '92.308 0 (40) 150 0',
      ],
    },
  },
  TankAttackAlgorithm: {
    points,
    drawn: {
      '0 0,150 0': [
        'Polygon 77 12,75 15,73 12,75 20,77 12',
        'Polyline 58 0,61.5 6,65 0,61.5 -6,58 0',
        '...',
        '75 0,75 15',
      ],
    },
  },
  TankMusColumnAlgorithm: {
    points,
    drawn: {
      '0 0,150 0': [
        'Polygon 77.5 16,75 25,72.5 16,75 20,77.5 16',
        'Polyline 60 0 (188) 60 0',
        '...',
        '92 0 (40) 150 0',
      ],
    },
  },
  MusketryAlgorithm: { points },
};
