import type { Case } from './case';

export const features: Case[] = [
  [
    'the value of a feature',
    ({ fea }) => {
      const fields = new fea.Fields();
      fields.add(new fea.Field({ name: 'floor' }));
      const feature = new fea.Feature(fields);
      feature.setValue('FLOOR', 3);
      const value = feature.getValue('floor');
      return value instanceof fea.Value ? [value.getValue()] : value;
    },
    3,
    [3],
  ],
];
