import type { Feature, Position } from 'geojson';
import { IGeometryConvertor } from '../formats/i-geometry-convertor';
import {
  type Build,
  type GeometryRecord,
  type GeometryTable,
  lineOf,
  partsOf,
  readGeoJson,
} from '../formats/read-geojson';
import { simpleFeatures } from '../formats/simple-features';
import { toGeoJson } from '../formats/write-geojson';
import { MultiPolygon } from '../geometry/areas/multi-polygon';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import { LineString } from '../geometry/lines/line-string';
import { MultiLineString } from '../geometry/lines/multi-line-string';
import { EnumSpatialReference } from '../geometry/spatial-reference';
import type { IProjectService } from '../measure/i-project-service';
import type { Part } from './parts';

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

const figures: number[] = [GeometryType.Circle, GeometryType.Ellipse, GeometryType.Envelope];

/** Turns geometries into those of analysis libraries, GeoJSON in degrees, and back. */
export class TfGeometryConvertor extends IGeometryConvertor<Feature<Part>> {
  _projectService: IProjectService;

  constructor(options: { projectService: IProjectService }) {
    super(options);
    this._projectService = options.projectService;
  }

  /**
   * Nothing for bags, solids and other kinds that such libraries don't know.
   * @param code another spatial reference than degrees; null for geometries that have none
   */
  override toGeometry(
    geometry?: Geometry | null,
    code: number | null = EPSG4326,
  ): Feature<Part> | undefined {
    if (!geometry) return undefined;
    const isThere = (geometry.getSpatialReference() ?? null) === code;
    const projected = isThere ? geometry : this.project(geometry, code!);
    const record = projected && toGeoJson(projected);
    if (!record) return undefined;
    if (record.type === 'Polygon') record.coordinates = record.coordinates.map(closed);
    if (record.type === 'MultiPolygon') {
      record.coordinates = record.coordinates.map(rings => rings.map(closed));
    }
    return { type: 'Feature', properties: {}, geometry: record };
  }

  override fromGeometry(record?: GeometryRecord | null): Geometry | null | undefined {
    return readGeoJson(record, fromAnalysis, EPSG4326, undefined);
  }

  /** Figures go as outlines: a circle is none in another spatial reference. */
  private project(geometry: Geometry, code: number): Geometry | undefined {
    const isFigure = figures.includes(geometry.getGeometryType());
    const source = geometry.getSpatialReference();
    const shape = isFigure
      ? readGeoJson(toGeoJson(geometry), simpleFeatures, source, undefined)
      : geometry;
    return this._projectService.transform(shape, code);
  }
}

/** The libraries want rings to end exactly where they start. */
function closed(ring: Position[]): Position[] {
  const [start, end] = [ring[0], ring.at(-1)];
  if (!start || !end) return ring;
  return start.every((value, axis) => value === end[axis]) ? ring : [...ring, start];
}
