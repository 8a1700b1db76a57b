/** The EPSG codes of the coordinate systems in use. */
export const EnumSpatialReference = {
  EPSG3857: 3857,
  EPSG4326: 4326,
  EPSG4509: 4509,
  EPSG2436: 2436,
  EPSG4490: 4490,
  EPSG102100: 102100,
} as const;

/** Whether coordinates of a system are degrees. */
export const isGeographic = (code?: number) => code === 4326 || code === 4490;
