/*
 * Checks that geometries move between spatial references with the right coordinates, kinds,
 * measures and identity. All tests share one `ProjectService` and, further down, the points `a`
 * and `b` with the path, ring and line made of them. A projection that changed its input would
 * therefore spoil later rows, so the rebuilding test also looks at the source afterwards. Expected
 * values are either known coordinates or texts from `sketch`, which show the spatial reference
 * beside each geometry that has one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sketch } from '../formats/sketch';
import {
  Circle,
  Cone,
  Ellipse,
  EnumSpatialReference,
  Envelope,
  ExtrudedLine,
  type Geometry,
  GeometryBag,
  LineString,
  MultiLineString,
  MultiPoint,
  MultiPolygon,
  Path,
  Pipeline,
  Point,
  Polygon,
  PolyHedron,
  Ring,
  Square,
  Wall,
} from '../geometry';
import { ProjectService } from '.';

const service = new ProjectService();
/**
 * Takes longitude before latitude when in degrees. The reference comes before `z` because most
 * callers need only the first three.
 */
const at = (x: number, y: number, spatialReference = 4326, z = 0) =>
  new Point({ x, y, z, spatialReference });

// The last test silences `console.warn`. Restoring here rather than in that test also works when
// one of its expectations fails.
afterEach(() => {
  vi.restoreAllMocks();
});

// Each row holds a point, the target code and the expected x and y. The poles come out at
// 20037508.34 and not at infinity because latitudes are cut to 85.0511287798066 first. The row
// from 4490 to 102100 shows that this also holds for the other system in degrees and for the code
// that is defined as EPSG:3857.
test.each([
  // The example of the EPSG's guidance note 7-2 for this method.
  [at(-(100 + 20 / 60), 24 + 22 / 60 + 54.433 / 3600), 3857, -11169055.58, 2800000],
  [at(180, 0), 3857, 20037508.342789244, 0],
  [at(180, 0), 102100, 20037508.342789244, 0],
  // The map is a square.
  [at(-180, -90), 3857, -20037508.342789244, -20037508.342789244],
  [at(180, 90, 4490), 102100, 20037508.342789244, 20037508.342789244],
  // The central meridian lies at the false easting.
  [at(117, 0, 4490), 4509, 500000, 0],
])('%o to %s', (point, code, x, y) => {
  const projected = service.transform(point, code) as Point;
  // Two digits mean a difference below 0.005, here half a centimetre.
  expect(projected.x).toBeCloseTo(x, 2);
  expect(projected.y).toBeCloseTo(y, 2);
  expect(projected.spatialReference).toBe(code);
});

// Each value of the enum becomes a case of its own, so a system added there without a usable
// definition fails here. The place lies half a degree west of 117, the central meridian of 2436
// and 4509, where their projection is precise. For 4326 both calls hand back the point itself.
test.each(Object.values(EnumSpatialReference))('to %s and back', code => {
  const back = service.transform(service.transform(at(116.5, 39), code), 4326) as Point;
  // Six digits of a degree allow an error of 5e-7, which is about 5 centimetres on the ground.
  expect(back.x).toBeCloseTo(116.5, 6);
  expect(back.y).toBeCloseTo(39, 6);
});

/**
 * Fills a geometry and returns that same object, so that calls can be nested. The casts let one
 * helper serve unrelated classes; the compiler doesn't notice a whole that lacks the method its
 * parts need.
 */
function filled<Whole extends Geometry>(whole: Whole, ...parts: Geometry[]): Whole {
  whole.spatialReference = 4326;
  for (const part of parts) {
    // The part decides the method, not the whole: a `MultiPoint` gets its points through
    // `addPoint`, as a path does.
    if (part instanceof Point) (whole as unknown as Path).addPoint(part);
    else (whole as unknown as GeometryBag).addGeometry(part);
  }
  return whole;
}

/**
 * Only `a` has a height. Its 5 must reappear in the projected texts, while the zero of `b` isn't
 * written.
 */
const [a, b] = [at(1, 2, 4326, 5), at(2, 4)];
const path = filled(new Path(), a, b);
/**
 * The same point object opens and closes the ring.
 */
const ring = filled(new Ring(), a, b, a);
const line = filled(new LineString(), a, b);

// Between these two systems only the code changes.
test.each([
  [filled(new ExtrudedLine(), path), 'Polyline@4490(Path(1 2 5@4490, 2 4@4490))'],
  [filled(new Pipeline(), path), 'Pipeline@4490(Path(1 2 5@4490, 2 4@4490))'],
  [
    filled(new MultiPolygon(), filled(new Polygon(), ring)),
    'MultiPolygon@4490(Polygon@4490(LinearRing(1 2 5@4490, 2 4@4490, 1 2 5@4490)))',
  ],
  [filled(new PolyHedron(), ring), 'PolyHedron@4490(LinearRing(1 2 5@4490, 2 4@4490, 1 2 5@4490))'],
  [
    filled(new MultiLineString(), line),
    'MultiLineString@4490(LineString@4490(1 2 5@4490, 2 4@4490))',
  ],
  [filled(new MultiPoint(), a, b), 'MultiPoint@4490(1 2 5@4490, 2 4@4490)'],
  [path, 'Path@4490(1 2 5@4490, 2 4@4490)'],
])('%o is rebuilt point by point', (geometry, projected) => {
  // The text tells more than coordinates: a path or ring inside a rebuilt whole carries no
  // reference of its own, whereas a nested polygon or line string does.
  expect(sketch(service.transform(geometry, 4490))).toBe(projected);
  // The source must still have its first point in 4326, as projecting makes new points instead of
  // moving the old ones.
  expect(sketch(geometry)).toContain('@4326(1 2 5@4326');
});

test('measures in map units are taken anew, those of solids stay', () => {
  // On the equator a small step north is stretched as little as one to the east, so one factor
  // serves both axes.
  const center = at(0, 0);
  const spatialReference = 4326;
  // Metres in a degree along the equator: 20037508.34 / 180. A radius of 2 degrees thus becomes
  // 222638.98, and an axis of 0.001 degrees becomes 111.32.
  const degree = 111319.49;
  for (const [geometry, measures] of [
    [new Circle({ center, radius: 2, spatialReference }), { radius: 2 * degree }],
    [new Square({ center, side: 2, spatialReference }), { side: 2 * degree }],
    [
      new Envelope({ minx: -1, miny: 0, maxx: 1, maxy: 0, minz: 7, spatialReference }),
      { minx: -degree, maxx: degree, minz: 7 },
    ],
    [
      new Ellipse({ center, axisX: 2, axisY: 1e-3, spatialReference }),
      { axisX: 2 * degree, axisY: 111.32 },
    ],
    [
      new Cone({ center, radius: 2, height: 3, slices: 4, spatialReference }),
      { radius: 2, height: 3, slices: 4 },
    ],
    [
      new Wall({ positions: [center], minHeights: 0, maxHeights: [3], spatialReference }),
      { minHeights: 0, maxHeights: [3] },
    ],
  ] as const) {
    // The `!` holds because only a missing geometry gives undefined.
    const projected = service.transform(geometry, 3857)!;
    expect(projected.spatialReference).toBe(3857);
    for (const [name, value] of Object.entries(measures)) {
      // The names come from the table as plain strings, hence the read by reflection. Each
      // geometry lists only the properties that matter for its kind.
      const measure = Reflect.get(projected, name);
      // Numbers may differ by less than 0.05, which absorbs the rounded `degree`. Lists such as
      // the heights of a wall can't be compared that way and must be equal.
      if (typeof value === 'number') expect(measure, name).toBeCloseTo(value, 1);
      else expect(measure, name).toEqual(value);
    }
  }
});

test('what is there already comes back itself, also in a bag', () => {
  const [there, elsewhere] = [at(1, 2, 3857), at(0, 0)];
  expect(service.transform(there, 3857)).toBe(there);
  // References are compared as text, so a code that a host passes as a string still counts as the
  // same system.
  expect(service.transform(there, '3857' as never)).toBe(there);
  expect(service.transform(undefined, 3857)).toBeUndefined();
  // The bag must not claim 3857 itself, or it would come back whole, with `elsewhere` still in
  // degrees.
  const mixed = new GeometryBag({ spatialReference: 4326 });
  mixed.geometries = [there, elsewhere];
  const bag = service.transform(mixed, 3857) as GeometryBag;
  // A new bag is made, but each member is judged by its own reference, so the one already in 3857
  // is kept as the same object.
  expect(bag.getGeometry(0)).toBe(there);
  expect(bag.getGeometry(1)!.spatialReference).toBe(3857);
});

test('a missing or unknown system is an error', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // The warning doesn't stop the call. The missing source then becomes part of a name that the
  // projection library can't find, and that throws.
  expect(() => service.transform(new Point(), 3857)).toThrow();
  // Exactly once, since the target code is given and only the source is missing.
  expect(warn).toHaveBeenCalledOnce();
  expect(() => service.transform(at(0, 0), 1)).toThrow();
});
