import type { Geometry } from 'geojson';
import GeoJson from 'ol/format/GeoJSON';
import Wkt from 'ol/format/WKT';
import { ICsvFormat } from './interfaces';
import { parseCsv } from './parse-csv';

const headers = {
  x: ['x', 'X', 'longitude', 'LONGITUDE'],
  y: ['y', 'Y', 'latitude', 'LATITUDE'],
  shape: ['wkt', 'SDE.ST_ASTEXT(SHAPE)'],
};

type TextPoint = { type: 'Point'; coordinates: [x?: string, y?: string] };

export type CsvFeature = {
  type: 'Feature';
  properties: Record<string, never>;
  /** the coordinates of a point are the texts of its cells */
  geometry: Geometry | TextPoint;
  symbol: { type: 'SimpleMarkerSymbol' | 'SimpleLineSymbol' | 'SimpleFillSymbol' };
};

export type CsvFeatureCollection = { type: 'FeatureCollection'; features: CsvFeature[] };

/** Reads tables whose rows hold an x and a y or a WKT shape, each with a symbol to draw it. */
export class CsvFormat extends ICsvFormat {
  /** @param location address of the file; its first row names the columns */
  async fromCsv(location: string): Promise<CsvFeatureCollection> {
    const answer = await fetch(location);
    if (!answer.ok) throw new Error(`${location}: ${answer.status} ${answer.statusText}`);
    const [header = [], ...rows] = parseCsv(await answer.text());
    const column = (names: string[]) => header.findLastIndex(cell => names.includes(cell));
    const [x, y, shape] = [column(headers.x), column(headers.y), column(headers.shape)];

    const features: CsvFeature[] = [];
    for (const row of rows) {
      // A row that has both is drawn as its shape.
      if (row[shape]?.trim()) features.push(readShape(row[shape]));
      else if (x >= 0 || y >= 0) features.push(readPoint(row[x], row[y]));
    }
    return { type: 'FeatureCollection', features };
  }
}

function readPoint(x?: string, y?: string): CsvFeature {
  return feature({ type: 'Point', coordinates: [x, y] }, 'SimpleMarkerSymbol');
}

function readShape(text: string): CsvFeature {
  const geometry = new GeoJson().writeGeometryObject(new Wkt().readGeometry(text)) as Geometry;
  const isLine = geometry.type === 'LineString';
  return feature(geometry, isLine ? 'SimpleLineSymbol' : 'SimpleFillSymbol');
}

function feature(geometry: CsvFeature['geometry'], type: CsvFeature['symbol']['type']): CsvFeature {
  return { type: 'Feature', properties: {}, geometry, symbol: { type } };
}
