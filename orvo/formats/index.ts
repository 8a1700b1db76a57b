/** Geometries and features from and to text, GeoJSON, CSV, GML and the map engine. */

export { CsvFormat } from './csv-format';
export { GeometryConvertor } from './geometry-convertor';
export { GeometryFactory } from './geometry-factory';
export { GeometryFormatter } from './geometry-formatter';
export { GeometryLayout } from './geometry-layout';
export { GMLFormat } from './gml-format';
export { IGeometryConvertor } from './i-geometry-convertor';
export * from './interfaces';
