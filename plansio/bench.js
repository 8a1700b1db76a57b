// Measures the built library (`npm run build` first): node plansio/bench.js
import PointLocation from 'jsts/org/locationtech/jts/algorithm/PointLocation.js';
import WKTReader from 'jsts/org/locationtech/jts/io/WKTReader.js';
import RelateOp from 'jsts/org/locationtech/jts/operation/relate/RelateOp.js';
import WKT from 'ol/format/WKT.js';
import wkx from 'wkx';
import '../dist/widget/script/gis_common/plansio.js';

/**
 * Enough vertices that the work on coordinates outweighs the fixed cost of a call.
 */
const VERTICES = 10_000;
/**
 * The most rounds that a task gets; a slow one runs out of time before it reaches them.
 */
const ROUNDS = 2000;
/** Tasks that take long are measured less often. */
const MILLISECONDS = 1000;

/** The text of an elliptic room. */
function room(vertices, width, height) {
  // The negative angle makes the ring run clockwise. With a width of 400 it begins at 12950400
  // 4865000, the rightmost point.
  const ring = Array.from({ length: vertices }, (_, index) => {
    const angle = (-2 * Math.PI * index) / vertices;
    return `${12950000 + width * Math.cos(angle)} ${4865000 + height * Math.sin(angle)}`;
  });
  // The first vertex is repeated to close the ring, so a room of 100 vertices has 101 points in
  // its text.
  return `POLYGON((${[...ring, ring[0]].join(',')}))`;
}
const text = room(VERTICES, 400, 300);

const { GeoWKBHelper, GeoWKTHelper, Point, RelationalOperatorHelper } =
  globalThis.Plansio.Qmap.Geometry;
const { eNDR } = globalThis.Plansio.Qmap.Utils.ByteOrderStyle;
const polygon = GeoWKTHelper.BuildGeometryFromWKT(text);

const mapEngine = new WKT();
const enginePolygon = mapEngine.readGeometry(text);
const wkxPolygon = wkx.Geometry.parse(text);
const bytes = wkxPolygon.toWkb();

const jsts = new WKTReader();
const jstsPolygon = jsts.read(text);
/**
 * Nodes and coordinates are taken out beforehand, so that the point-in-ring task times the test
 * alone.
 */
const nodes = polygon.getExteriorRing().QueryNodes();
const coordinates = jstsPolygon.getCoordinates();
/**
 * Lies 100 right of and 100 above the centre, well within the ellipse of 400 by 300, so both ways
 * have to find it inside.
 */
const place = new Point(12950100, 4865100);
const jstsPlace = jsts.read('POINT(12950100 4865100)').getCoordinate();

/** Each task has the library's way and that of another, which does the same. */
const tasks = [
  {
    name: "reading a polygon's text against the map engine",
    ours: () => GeoWKTHelper.BuildGeometryFromWKT(text),
    theirs: () => mapEngine.readGeometry(text),
  },
  {
    name: "writing a polygon's text against the map engine",
    ours: () => GeoWKTHelper.BuildWellKnownText(polygon, false),
    theirs: () => mapEngine.writeGeometry(enginePolygon),
  },
  {
    name: "reading a polygon's bytes against wkx",
    ours: () => GeoWKBHelper.BuildGeometryFromWKB(bytes),
    theirs: () => wkx.Geometry.parse(bytes),
  },
  {
    name: "writing a polygon's bytes against wkx",
    ours: () => GeoWKBHelper.BuildWellKnownBinary(polygon, eNDR),
    theirs: () => wkxPolygon.toWkb(),
  },
  {
    name: "a ring's length against jsts",
    ours: () => polygon.getExteriorRing().getLength(),
    theirs: () => jstsPolygon.getLength(),
  },
  {
    name: "a polygon's area against jsts",
    ours: () => polygon.getArea(),
    theirs: () => jstsPolygon.getArea(),
  },
  {
    name: 'whether a point lies in a ring against jsts',
    ours: () => RelationalOperatorHelper.PointWithinNodesList(place, nodes),
    theirs: () => PointLocation.isInRing(jstsPlace, coordinates),
  },
  ...[100, VERTICES].flatMap(relationsOf),
];

/** Each relation of a room to one that lies in it, so that no box alone tells the answer. */
function relationsOf(vertices) {
  // Both rooms share a centre, and the inner one is smaller in both directions, so their edges
  // never meet.
  const texts = [room(vertices, 400, 300), room(vertices, 300, 200)];
  const [outer, inner] = texts.map(text => GeoWKTHelper.BuildGeometryFromWKT(text));
  const [jstsOuter, jstsInner] = texts.map(text => jsts.read(text));
  // Copies, so that `Equals` compares two objects with the same vertices and not one object with
  // itself.
  const [twin, jstsTwin] = [outer.Clone(), jstsOuter.copy()];
  const relations = {
    Contains: () => RelateOp.contains(jstsOuter, jstsInner),
    Crosses: () => RelateOp.crosses(jstsOuter, jstsInner),
    Disjoint: () => RelateOp.disjoint(jstsOuter, jstsInner),
    Equals: () => RelateOp.equalsTopo(jstsOuter, jstsTwin),
    Intersects: () => RelateOp.intersects(jstsOuter, jstsInner),
    Overlaps: () => RelateOp.overlaps(jstsOuter, jstsInner),
    Touches: () => RelateOp.touches(jstsOuter, jstsInner),
    Within: () => RelateOp.contains(jstsOuter, jstsInner),
  };
  // `Within` swaps the operands: asking whether the inner room is within the outer is what jsts
  // answers as the outer containing the inner. Relations not named here take the outer room first.
  const pairs = { Equals: [outer, twin], Within: [inner, outer] };
  return Object.entries(relations).map(([relation, theirs]) => {
    const [a, b] = pairs[relation] ?? [outer, inner];
    const name = `${relation} for rooms of ${vertices} vertices against jsts`;
    return { name, ours: () => a[relation](b), theirs };
  });
}

// Both checks find their tasks by position, 1 for writing text and 3 for writing bytes, so a task
// put in before them must shift these indexes. They run ahead of the timing, as a comparison means
// little when the outputs differ.
if (tasks[1].ours() !== tasks[1].theirs()) throw new Error('The texts differ');
if (!bytes.equals(new Uint8Array(tasks[3].ours().buffer))) throw new Error('The bytes differ');

function time(task) {
  const start = performance.now();
  task();
  return performance.now() - start;
}

/**
 * Sorts the list in place and takes the upper middle: of four times, the third. An empty list
 * gives undefined.
 */
const median = times => times.sort((a, b) => a - b)[times.length >> 1];

for (const { name, ours, theirs } of tasks) {
  const times = [[], []];
  // Taken in turns, so that both meet the same state of the machine.
  const end = performance.now() + MILLISECONDS;
  // The clock is read only between rounds, so a slow round is finished even when it overruns the
  // limit, and both lists stay equally long.
  for (let round = 0; round < ROUNDS && performance.now() < end; round++) {
    times[0].push(time(ours));
    times[1].push(time(theirs));
  }
  const [own, other] = times.map(median);
  // Below 1 the library is the faster one: 0.5 ms against 2 ms prints as "0.50 ms, 0.25 of 2.0
  // ms".
  const ratio = (own / other).toFixed(2);
  console.log(`plansio: ${name}: ${own.toPrecision(2)} ms, ${ratio} of ${other.toPrecision(2)} ms`);
}
