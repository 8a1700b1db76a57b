/*
 * Cases for features: reading values, the way to the engine and back, and finding special fields.
 * They build their fields and features by hand, and each returns plain values that can be
 * compared.
 */
import type { Polygon } from '../../geometry';
import type { Case } from './case';

export const features: Case[] = [
  [
    'the value of a feature',
    ({ fea }) => {
      const fields = new fea.Fields();
      fields.add(new fea.Field({ name: 'floor' }));
      const feature = new fea.Feature(fields);
      // Set in capitals and read in small letters: names of fields match regardless of case.
      feature.setValue('FLOOR', 3);
      const value = feature.getValue('floor');
      // The older build wraps the value; the list around it makes that visible in the answer.
      return value instanceof fea.Value ? [value.getValue()] : value;
    },
    3,
    [3],
  ],
  [
    'a feature of the engine goes back as it was moved, and each time anew',
    ({ sfs, fea, geom, ...others }) => {
      // The namespace of this class differs between the builds, and the types know only one of
      // them.
      const { FeatureConvertor } = sfs ?? (others as unknown as { feac: typeof sfs }).feac;
      const convertor = new FeatureConvertor();
      const { GeometryFormatter } = geom;
      const ring = new geom.Ring();
      const square = GeometryFormatter.fromWKT('polygon((0 0,1 0,1 1,0 0))') as Polygon;
      ring.addPoint(square.first()!.points);
      const geometries = [ring, square, GeometryFormatter.fromWKT('linestring(0 0,1 1)')!];
      return geometries.map(geometry => {
        const feature = new fea.Feature({ fields: new fea.Fields(), values: [], geometry });
        const read = convertor.fromFeature(convertor.toFeature(feature));
        read.geometry!.offset({ x: 5, y: 0 });
        // Both are made before the first is moved. If they shared a geometry, the second would lie
        // at 105, 100 instead of 5, 0.
        const [first, second] = [convertor.toFeature(read), convertor.toFeature(read)];
        first.getGeometry()!.translate(100, 100);
        return second.getGeometry()!.getExtent();
      });
    },
    [
      [5, 0, 6, 1],
      [5, 0, 6, 1],
      [5, 0, 6, 1],
    ],
  ],
  [
    'the fields that hold the id and the key',
    ({ fea }) => {
      const fields = new fea.Fields();
      // The field of type 0 is the id although it comes second, hence index 1. The key is found by
      // its mark, at index 0.
      for (const dataType of [12, 0]) fields.add(new fea.Field({ dataType }));
      Object.assign(fields.getField(0)!, { pk: true });
      const found = [fields.findOID(), fields.findPK()];
      return [fields.findOIDIndex(), ...found.map(field => fields.fields.indexOf(field!))];
    },
    [1, 1, 0],
  ],
];
