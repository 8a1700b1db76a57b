/*
 * Reads GeoJSON into features. The name of the reference system is looked up once in a table, and
 * the resulting code goes with each geometry to GeometryFormatter, while rowOf turns the
 * properties into fields and values. A single feature and a collection both come back as a list.
 */
import { GeometryFormatter } from '../formats/geometry-formatter';
import type { GeometryRecord } from '../formats/read-geojson';
import { EnumSpatialReference } from '../geometry/spatial-reference';
import { Feature } from './feature';
import { rowOf } from './row';

type FeatureRecord = {
  id?: unknown;
  properties?: object | null;
  geometry?: GeometryRecord | null;
};

/** A feature or a feature collection of GeoJSON, in the form that names its spatial reference. */
export type FeaturesRecord = FeatureRecord & {
  type: string;
  features?: FeatureRecord[] | null;
  crs?: { properties?: { name?: string } | null } | null;
};

const { EPSG3857, EPSG4326 } = EnumSpatialReference;

/**
 * Keys are compared exactly, including letter case. Undefined is allowed as a key type so that a
 * record without a name can be looked up directly and simply finds nothing.
 */
const codes = new Map<string | undefined, number>([
  ['urn:ogc:def:crs:EPSG::3857', EPSG3857],
  ['urn:ogc:def:crs:EPSG:3857', EPSG3857],
  ['EPSG:3857', EPSG3857],
  ['EPSG:102100', EPSG3857],
  ['EPSG:102113', EPSG3857],
  ['EPSG:900913', EPSG3857],
  ['urn:ogc:def:crs:EPSG:6.18:3:3857', EPSG3857],
  ['http://www.opengis.net/gml/srs/epsg.xml#3857', EPSG3857],
  ['CRS:84', EPSG4326],
  ['EPSG:4326', EPSG4326],
  ['urn:ogc:def:crs:EPSG:6.6:4326', EPSG4326],
  ['urn:ogc:def:crs:OGC:1.3:CRS84', EPSG4326],
  ['urn:ogc:def:crs:OGC:2:84', EPSG4326],
  ['http://www.opengis.net/gml/srs/epsg.xml#4326', EPSG4326],
  ['urn:x-ogc:def:crs:EPSG:4326', EPSG4326],
  ['urn:x-ogc:def:crs:EPSG::4326', EPSG4326],
]);

export const FeatureFormatter = {
  /** Reads features from GeoJSON; each gets fields of its own, named after its properties. */
  fromJson(record?: FeaturesRecord | null): Feature[] | undefined {
    const code = codes.get(record?.crs?.properties?.name);
    if (record?.type === 'Feature') return [readFeature(record, code)];
    // This also catches null and undefined records, which the optional chaining lets through to
    // here.
    if (record?.type !== 'FeatureCollection') return undefined;
    // The code comes from the collection; a crs on a single member is not read.
    return (record.features ?? []).map(feature => readFeature(feature, code));
  },
};

function readFeature({ id, properties, geometry }: FeatureRecord, code?: number): Feature {
  // Null or missing properties become an empty record, which yields a field list of length 0.
  const { fields, values } = rowOf(properties ?? {});
  return new Feature({
    fields,
    values,
    geometry: GeometryFormatter.fromJson(geometry, code),
    objectId: id,
  });
}
