import { enumeration } from '../frame/enumeration.ts';
import type { InterfaceName } from '../frame/marks.ts';
import { interfaces } from './interfaces.ts';

/** What tells one kind of geometry from another in codes, texts and bytes. */
export interface Kind {
  /** Answered by `getGeometryType`, and written by the extended binary form. */
  readonly code: number;
  /** What objects of this kind are marked with, beside the marks of their base classes. */
  readonly mark: InterfaceName;
  readonly dimension: 0 | 1 | 2;
  /** Tag of the library's own text form. */
  readonly tag: string;
  /** Tag that the kind is written with in the OGC text form. */
  readonly ogcTag: string;
  /** Collections only: an item must carry one of these marks. */
  readonly accepts?: readonly InterfaceName[];
}

const { IGeometry, IPoint, ICurve, IPath, IPolygon } = interfaces;

/** Every kind, under its name in `GeometryType`. */
export const kinds = {
  ePoint: {
    code: 0,
    mark: interfaces.IPoint,
    dimension: 0,
    tag: 'PT',
    ogcTag: 'POINT',
  },
  eGeometryCollection: {
    code: 7,
    mark: interfaces.IGeometryBag,
    dimension: 0, // of an empty one; else that of its greatest member
    tag: 'GB',
    ogcTag: 'GEOMETRYCOLLECTION',
    accepts: [IGeometry],
  },
  eMultiPoint: {
    code: 9,
    mark: interfaces.IMultiPoint,
    dimension: 0,
    tag: 'MPT',
    ogcTag: 'MULTIPOINT',
    accepts: [IPoint],
  },
  eBeeline: {
    code: 11,
    mark: interfaces.IBeeline,
    dimension: 1,
    tag: 'BL',
    ogcTag: 'LINESTRING',
  },
  eBezierCurve: {
    code: 12,
    mark: interfaces.IBezierCurve,
    dimension: 1,
    tag: 'BC',
    ogcTag: 'LINEARRING',
  },
  eCircularArc: {
    code: 13,
    mark: interfaces.ICircularArc,
    dimension: 1,
    tag: 'CA',
    ogcTag: 'LINEARRING',
  },
  eEllipticArc: {
    code: 14,
    mark: interfaces.IEllipticArc,
    dimension: 1,
    tag: 'EA',
    ogcTag: 'LINEARRING',
  },
  ePath: {
    code: 18,
    mark: interfaces.IPath,
    dimension: 1,
    tag: 'PH',
    ogcTag: 'LINEARRING',
    accepts: [IPoint, ICurve],
  },
  eMultiPath: {
    code: 19,
    mark: interfaces.IMultiPath,
    dimension: 1,
    tag: 'MPH',
    ogcTag: 'MULTILINESTRING',
    accepts: [IPath],
  },
  eBoundingBox: {
    code: 21,
    mark: interfaces.IBoundingBox,
    dimension: 2,
    tag: 'BB',
    ogcTag: 'POLYGON',
  },
  eRegion: {
    code: 22,
    mark: interfaces.IRegion,
    dimension: 2,
    tag: 'RN',
    ogcTag: 'POLYGON',
    accepts: [IPoint, ICurve],
  },
  eCircle: {
    code: 23,
    mark: interfaces.ICircle,
    dimension: 2,
    tag: 'CE',
    ogcTag: 'POLYGON',
  },
  ePolygon: {
    code: 26,
    mark: interfaces.IPolygon,
    dimension: 2,
    tag: 'PN',
    ogcTag: 'POLYGON',
  },
  eMultiPolygon: {
    code: 29,
    mark: interfaces.IMultiPolygon,
    dimension: 2,
    tag: 'MPN',
    ogcTag: 'MULTIPOLYGON',
    accepts: [IPolygon],
  },
} as const satisfies Record<string, Kind>;

type Codes = { [Member in keyof typeof kinds]: (typeof kinds)[Member]['code'] };

export const GeometryType = enumeration(
  Object.fromEntries(Object.entries(kinds).map(([member, kind]) => [member, kind.code])) as Codes,
);

/** Which of a point's z and m the text and binary forms write; also the binary form's offset. */
export const CoordinateType = enumeration({ eXY: 0, eXYZ: 1000, eXYM: 2000, eXYZM: 3000 });
