import type { Case } from './case';

export const layers: Case[] = [
  [
    'the code of vector tiles',
    ({ lys }) => [lys.LayerType.VectorTileLayer, lys.LayerType.GroupLayer],
    [14, 99],
    [12, 99],
  ],
];
