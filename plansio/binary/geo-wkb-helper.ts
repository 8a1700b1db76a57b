import { BuildGeometryFromWKB } from './reader.ts';
import { BuildWellKnownBinary } from './writer.ts';

/** Writes and reads geometries as bytes, in the OGC form and in the library's own. */
export const GeoWKBHelper = { BuildWellKnownBinary, BuildGeometryFromWKB };
