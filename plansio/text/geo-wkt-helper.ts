import { BuildGeometryFromWKT } from './reader.ts';
import { BuildWellKnownText } from './writer.ts';

/** Writes and reads geometries as text, in the OGC form and in the library's own. */
export const GeoWKTHelper = { BuildWellKnownText, BuildGeometryFromWKT };
