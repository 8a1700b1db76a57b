/*
 * Chooses a property class by the range in which a data-type code falls and makes an empty
 * instance of it.
 */
import { PrimitiveTypes } from '../primitive-types';
import { ElementProperty } from './element-property';
import { GEntityPropertyTypes as Types } from './entity-property-types';
import { GeometryProperty } from './geometry-property';
import { PrimitiveProperty } from './primitive-property';
import type { Property } from './property';

/**
 * Both ends belong to a range here, unlike in the isGeometryType family: 100 and 200 still make a
 * GeometryProperty, while 201 makes nothing.
 */
const kinds = [
  { from: Types.GeometryBegin, to: Types.GeometryEnd, Kind: GeometryProperty },
  { from: PrimitiveTypes.None, to: PrimitiveTypes.Boolean, Kind: PrimitiveProperty },
  { from: Types.ElementBegin, to: Types.ElementEnd, Kind: ElementProperty },
];

export const PropertyCreator = {
  /** An empty property for a field's data type; none for rasters, models and tiles. */
  createProperty(code?: number): Property | undefined {
    const kind = kinds.find(({ from, to }) => code !== undefined && from <= code && code <= to);
    return kind && new kind.Kind();
  },
};
