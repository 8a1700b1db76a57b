import { bboxPolygon, feature } from '@turf/turf';
import type { Feature, Position } from 'geojson';
import { simpleFeatures } from '../formats/geometry-factory';
import { IGeometryConvertor } from '../formats/i-geometry-convertor';
import {
  type Build,
  type GeometryRecord,
  type GeometryTable,
  lineOf,
  partsOf,
  readGeoJson,
} from '../formats/read-geojson';
import { toGeoJson } from '../formats/write-geojson';
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import type { Envelope } from '../geometry/envelope';
import { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import { LineString } from '../geometry/lines/line-string';
import { MultiLineString } from '../geometry/lines/multi-line-string';
import { EnumSpatialReference } from '../geometry/spatial-reference';
import type { IProjectService } from '../measure/i-project-service';

const { EPSG4326 } = EnumSpatialReference;

/** Parts that carry the spatial reference like the whole; their own rings and points don't. */
const coded =
  <Coordinates>(build: Build<Coordinates>): Build<Coordinates> =>
  coordinates =>
    build(coordinates, EPSG4326);

const fromAnalysis: GeometryTable = {
  ...simpleFeatures,
  MultiLineString: partsOf(MultiLineString, coded(lineOf(LineString))),
  MultiPolygon: partsOf(MultiPolygon, coded(simpleFeatures.Polygon!)),
};

/** Turns geometries into the analysis library's, which are in degrees, and back. */
export class TfGeometryConvertor extends IGeometryConvertor<Feature> {
  _projectService: IProjectService;

  constructor(options: { projectService: IProjectService }) {
    super(options);
    this._projectService = options.projectService;
  }

  /** Nothing for bags, solids and other kinds that the library doesn't know. */
  override toGeometry(geometry?: Geometry | null): Feature | undefined {
    const projected = this._projectService.transform(geometry, EPSG4326);
    if (!projected) return undefined;
    if (projected.getGeometryType() === GeometryType.Envelope) {
      const { minx, miny, maxx, maxy } = projected as Envelope;
      return bboxPolygon([minx, miny, maxx, maxy]);
    }
    const record = toGeoJson(projected);
    if (record?.type === 'Polygon') record.coordinates = record.coordinates.map(closed);
    if (record?.type === 'MultiPolygon') {
      record.coordinates = record.coordinates.map(rings => rings.map(closed));
    }
    return record && feature(record);
  }

  override fromGeometry(record?: GeometryRecord | null): Geometry | null | undefined {
    return readGeoJson(record, fromAnalysis, EPSG4326, undefined);
  }
}

/** The library wants rings to end exactly where they start, which outlines of circles miss. */
function closed(ring: Position[]): Position[] {
  const start = ring[0];
  const end = ring.at(-1);
  if (!start || !end) return ring;
  const isClosed = start.every((value, axis) => Math.abs(value - end[axis]!) < Geometry.tolerate);
  return [...(isClosed ? ring.slice(0, -1) : ring), start];
}
