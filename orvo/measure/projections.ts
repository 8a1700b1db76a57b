import proj4 from 'proj4';

/**
 * The coordinate systems that the projection library doesn't know by itself, by EPSG code. One with
 * another kind of projection needs a line in `build/projections.js`, or the built module lacks it.
 */
export const definitions: { [code: number | string]: string } = {
  2436:
    '+title=Beijing_1954 +proj=tmerc +lat_0=0 +lon_0=117 +k=1 +x_0=500000 +y_0=0 +ellps=krass ' +
    '+towgs84=15.8,-154.4,-82.3,0,0,0,0 +units=m +no_defs',
  4490: '+title=CGCS2000 +proj=longlat +ellps=GRS80 +no_defs',
  4509:
    '+title=CGCS2000 +proj=tmerc +lat_0=0 +lon_0=117 +k=1 +x_0=500000 +y_0=0 +ellps=GRS80 ' +
    '+units=m +no_defs',
  102100: 'EPSG:3857',
};

const inDegrees = ['4326', '4490'];

/** Web Mercator would lay the poles at infinity. The map ends here, where the world is a square. */
const lastLatitude = 85.0511287798066;

type Position = [x: number, y: number];

// To work out a pair of systems takes longer than to project hundreds of points.
const known = new Map<string, (position: Position) => Position>();

/** Throws for a system that the library can't find. */
export function projection(source: number | undefined, target: number) {
  const name = `${source} ${target}`;
  let project = known.get(name);
  if (!project) {
    const [from, to] = [source, target].map(code => definitions[`${code}`] ?? `EPSG:${code}`);
    const { forward } = proj4(from!, to!);
    const isCut = to === 'EPSG:3857' && inDegrees.includes(`${source}`);
    project = isCut ? ([x, y]) => forward([x, within(lastLatitude, y)]) : forward;
    known.set(name, project);
  }
  return project;
}

const within = (limit: number, value: number) => Math.max(-limit, Math.min(limit, value));

/** In metres: the sphere of Web Mercator, on which lines are measured as well. */
export const earthRadius = 6378137;

/** A plane that measures in metres around a place. It takes and gives coordinates in degrees. */
export function planeAround(longitude: number, latitude: number) {
  return proj4(`+proj=aeqd +lat_0=${latitude} +lon_0=${longitude} +R=${earthRadius}`);
}
