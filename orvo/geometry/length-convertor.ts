import { isGeographic } from './spatial-reference';

/** Along a meridian of a sphere. */
const metresPerDegree = 111194.8742964035;

export const LengthConvertor = {
  /** Map units in metres; it knows 3857 and 4326, which is also meant when there is no code. */
  convert(length: number, spatialReference?: number): number | undefined {
    const code = spatialReference || 4326;
    if (code === 4326) return length * metresPerDegree;
    return code === 3857 ? length : undefined;
  },
};

/** Metres in map units: in degrees for geographic references and as they are for all others. */
export function toMapUnits(metres: number, spatialReference?: number): number {
  return !spatialReference || isGeographic(spatialReference) ? metres / metresPerDegree : metres;
}
