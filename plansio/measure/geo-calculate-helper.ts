import { GeoMathHelper } from '../frame/geo-math-helper.ts';
import { HasInterface } from '../frame/marks.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import type { CoordinateSystem } from '../reference/coordinate-system.ts';
import { GeographicCoordinateSystem } from '../reference/geographic-coordinate-system.ts';
import { ProjectedCoordinateSystem } from '../reference/projected-coordinate-system.ts';
import { AreaCalculationUTM, DistanceCalculationUTM } from './ground.ts';

const METRES_PER_INCH = 0.0254;

/**
 * Square metres of a path, a polygon or a list of polygons, positive when the outline runs
 * counter-clockwise; 0 for anything else. Holes count as holes whichever way they run, and polygons
 * of a list add up, with the sign of the larger part.
 */
function AreaCalculationUTM_Geo(geometry: Geometry | null): number {
  if (HasInterface(geometry, interfaces.ICurve)) return AreaCalculationUTM(geometry.QueryNodes());
  if (HasInterface(geometry, interfaces.IPolygon)) {
    const area = AreaCalculationUTM(geometry.getExteriorRing()?.QueryNodes() ?? []);
    const holes = geometry
      .getInteriorRings()
      .reduce((sum, ring) => sum + Math.abs(AreaCalculationUTM(ring.QueryNodes())), 0);
    return area < 0 ? area + holes : area - holes;
  }
  if (HasInterface(geometry, interfaces.IMultiPolygon)) {
    const areas = geometry.getItems().map(AreaCalculationUTM_Geo);
    const total = areas.reduce((sum, area) => sum + Math.abs(area), 0);
    return areas.reduce((sum, area) => sum + area, 0) < 0 ? -total : total;
  }
  return 0;
}

/** The value in metres for a projected reference, the value itself for a geographic one, else 1. */
function LinearUnitConversionFactor(reference: CoordinateSystem | null, value: number): number {
  if (reference instanceof GeographicCoordinateSystem) return value;
  const unit = reference instanceof ProjectedCoordinateSystem && reference.getLinearUnit();
  return unit ? value * unit.getConversionFactor() : 1;
}

/** Metres in one unit of a map; a degree is taken on the equator. */
function metresPerUnit(reference: CoordinateSystem | null): number {
  if (!(reference instanceof GeographicCoordinateSystem)) {
    return LinearUnitConversionFactor(reference, 1);
  }
  const datum = reference.getDatum();
  return datum ? GeoMathHelper.DpreM(datum.getSpheroid().getSemimajorAxis()) : 1;
}

/** The scale at which a length on the map takes so many dots of a screen. */
function CalculateScaleM(
  dotsPerInch: number,
  dots: number,
  mapLength: number,
  reference: CoordinateSystem | null,
): number {
  return (dotsPerInch * mapLength * metresPerUnit(reference)) / dots / METRES_PER_INCH;
}

/** The length on the map that takes so many dots of a screen. */
function CalculateMapLen(
  dotsPerInch: number,
  dots: number,
  scale: number,
  reference: CoordinateSystem | null,
): number {
  return (scale * dots * METRES_PER_INCH) / dotsPerInch / metresPerUnit(reference);
}

/** How many dots of a screen a length on the map takes. */
function CalculateLen(
  dotsPerInch: number,
  mapLength: number,
  scale: number,
  reference: CoordinateSystem | null,
): number {
  return (dotsPerInch * mapLength * metresPerUnit(reference)) / scale / METRES_PER_INCH;
}

/** Measures on the ground, and between map, screen and scale. */
export const GeoCalculateHelper = {
  DistanceCalculationUTM,
  AreaCalculationUTM,
  AreaCalculationUTM_Geo,
  LinearUnitConversionFactor,
  CalculateScaleM,
  CalculateMapLen,
  CalculateLen,
};
