// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import orvo from '../..';
import { path, points, polyline } from '../../geometry/drawn';
import { testService, told } from '../test-service';
import type { Line } from './directions';

const { ows } = orvo;
const { Field, Fields, GFeature, Point } = orvo.sfs;

/**
 * The tests below that call a client share this service, so an answer or a status set in one stays
 * until it is set again.
 */
const service = testService();

/** "x y" of every point of every line, as it stands. */
const drawn = (lines: (Line | null)[]) =>
  lines.map(line =>
    Array.from({ length: line!.getPointCount() }, (_, i) => line!.getPoint(i)!)
      .map(({ x, y }) => `${x} ${y}`)
      .join(','),
  );

/** The same roads in both forms; entities hold their line as the value "shape". */
function chains(lines: Line[]) {
  const fields = new Fields();
  // All features of a chain share this one set of fields, which is why the route test can take it
  // from some roads and find it again through another.
  fields.add(new Field({ name: 'shape', dataType: 103 }));
  const infos = lines.map(line => Object.assign(new ows.RoadInfo(), { road: line }));
  const roads = lines.map(line => {
    const feature = new GFeature({ fields });
    feature.setValue('shape', line);
    return new ows.Road({ feature });
  });
  // The index runs one behind the road: with three lines, 0 links infos[0] to infos[1] and 1 links
  // infos[1] to infos[2]. The entities are all handed to the first road instead, and the route
  // test relies on the third ending up behind the second.
  for (const [index, road] of roads.slice(1).entries()) {
    roads[0].setNextRoad(road);
    infos[index].nextRoad = infos[index + 1];
  }
  return { infos, roads };
}

test('stops, incidents and breaks are asked for once', () => {
  // The second stop is 0.00009 from the first on both axes, under the tolerance of 0.0001, and
  // goes. The last is 0.0001 away, which the strict comparison no longer takes for the same place,
  // so it stays.
  const stops = points('0 0,0.00009 0.00009,5 5,0.00015 0,0 0.0001');
  const [first, , other, , last] = stops;
  for (const request of [new ows.RouteInput(), new ows.RouteParameters()]) {
    for (const stop of stops) request.addStop(stop);
    request.normalize();
    // The fourth lies near the second only, which is gone.
    expect(request.getStops()).toEqual([first, other, stops[3], last]);
    expect(request.isValid()).toBe(true);
    // Two stops pass the count until normalize merges them; the one that is left is too few for a
    // route.
    request.setStops([first, stops[1]]);
    request.normalize();
    expect(request.isValid()).toBe(false);
  }

  for (const request of [new ows.ClosestFacilityInput(), new ows.ClosestFacilityParameters()]) {
    request.addFacility(other);
    expect(request.isValid()).toBe(false);
    for (const stop of stops.slice(0, 2)) request.addIncident(stop);
    request.normalize();
    // An unset count must stay unset. It is undefined in the input and null in the parameters, and
    // the fallback lets one check cover both.
    expect(request.targetFacilityCount ?? null).toBeNull();
    // Five are wanted but there is one facility, so normalize lowers the count to 1.
    request.setTargetFacilityCount(5);
    request.normalize();
    expect([request.isValid(), request.incidents, request.targetFacilityCount]).toEqual([
      true,
      [first],
      1,
    ]);
  }

  const input = new ows.ServiceAreaInput();
  const parameters = new ows.ServiceAreaParameters();
  for (const request of [input, parameters]) request.normalize();
  // The parameters start with the impedance 'length' and get 500; the input has no impedance yet
  // and gets 0.5.
  expect([input.defaultBreaks, parameters.defaultBreaks]).toEqual([[0.5], [500]]);
  input.setDefaultBreaks([100, 200, 100]);
  input.normalize();
  // The repeated 100 goes, but without a facility the breaks alone do not make the request valid.
  expect([input.defaultBreaks, input.isValid()]).toEqual([[100, 200], false]);
});

test('requests send their fields in order', () => {
  const input = new ows.RouteInput({ srid: 3857 });
  input.setTravelPlanning(1);
  input.setImpedanceAttribute('length');
  const names = (request: object) => Object.keys(JSON.parse(JSON.stringify(request))).join();
  // The srid keeps its place in the record although the constructor sets it. The two fields set
  // afterwards follow in the order of the calls, and expressionName, which is unset, is left out.
  expect(names(input)).toBe(
    'useHierarchy,barriers,srid,$type,stops,ignoreInvalidLocations,travelPlanning,impedanceAttribute',
  );
  expect(names(new ows.ClosestFacilityParameters())).toBe(
    '$type,barriers,impedanceAttribute,useHierarchy,' +
      'facilities,incidents,targetFacilityCount,defaultCutoff',
  );
});

test('roads tell how to turn into the next one', () => {
  const lines = ['0 0,0 5', '0 5,5 5', '5 5,0 5', '0 5,0 9', '0 9,-5 9', '-5 9,-9 5'];
  const { infos, roads } = chains(lines.map(path));
  // The headings of the lines are 90, 0, 180, 90, 180 and -135 degrees. The second line is run
  // back, which counts as 180. The fifth corner is 180 + 135 = 315, brought into range as -45, and
  // the last road has no next one to turn into.
  const corners = [90, 180, 90, -90, -45, undefined];
  expect(infos.map(road => road.corner())).toEqual(corners);
  expect(roads.map(road => road.corner())).toEqual(corners);
  // Equal points have no direction between them; 90 is the settled answer, as for a point straight
  // above.
  expect(infos[0].angle(new Point(), new Point())).toBe(90);
});

// In the first case the start touches 0 0, so the first road stays and ends at 5 0. The second
// begins at 9 0 instead, so it is reversed and ends there, where the third begins. In the next
// case the start is 4 from one end and 9 from the other, so the first road is reversed.
test.each([
  ['0 0', ['0 0,5 0', '9 0,5 0', '9 0,9 5'], ['0 0,5 0', '5 0,9 0', '9 0,9 5']],
  ['9 0', ['0 0,5 0', '5 0,0 0'], ['5 0,0 0', '0 0,5 0']],
  // As near to one end as to the other; then a road that touches it with neither end.
  ['2.5 0', ['0 0,5 0', '7 0,9 0'], ['0 0,5 0', '9 0,7 0']],
])('from %s roads run in the direction of travel', (start, given, expected) => {
  const [stop] = points(start);
  const { infos, roads } = chains(given.map(path));
  // The output and the result hold just the first road, so the expected lines also show that
  // normalize follows the chain to its end.
  new ows.RouteOutput({ roadInfo: roads[0] }).normalize(stop);
  Object.assign(new ows.RouteResult(), { road: infos[0] }).normalize(stop);
  expect(drawn(infos.map(info => info.road))).toEqual(expected);
  expect(drawn(roads.map(road => road._line()))).toEqual(expected);
});

// Both the order of the paths and the points within them must turn; otherwise the line would jump
// between its parts. Drawing the original as well shows that it is left untouched.
test('a line of several paths is reversed as a whole', () => {
  const line = polyline('0 0,1 0', '2 0,3 0');
  const back = new ows.RouteResult().reverse(line);
  expect(drawn([line, back])).toEqual(['0 0,1 0,2 0,3 0', '3 0,2 0,1 0,0 0']);
  expect([back.paths.length, back.constructor]).toEqual([2, line.constructor]);
});

test('ways and areas are grouped, and facilities get back their names', () => {
  const [a, b, near, far] = points('0 0,5 5,0.00005 0,9 9');
  const named = [{ ...a, name: 'hydrant' }, b];
  const schema = { getCount: () => named.length, getFacility: (index: number) => named[index] };
  const ways = [
    { facility: near, incident: b },
    { facility: far, incident: far },
    { facility: b, incident: a },
    { facility: far, incident: near },
  ].map(way => new ows.ClosestFacilityOutputItem(way));
  // An item of a type that is not known here stays empty.
  const output = new ows.ClosestFacilityOutput({ items: [ways[0], undefined!, ...ways.slice(1)] });
  // The first way counts for the hydrant, as near lies 0.00005 from it, and the third for b, which
  // gives the incidents b and a. The fourth way reaches no facility of the schema but joins the
  // group of a, because its incident lies near a.
  expect(output.group(schema)).toEqual([
    { incident: b, group: [ways[0]] },
    { incident: a, group: [ways[2], ways[3]] },
  ]);
  // The way now holds the schema's own object, not a copy, and so has its name.
  expect(ways[0].facility).toBe(named[0]);
  // Ways without a matching facility give an empty list, whereas an answer without items gives
  // null, as checked at the end.
  expect(output.group({ getCount: () => 0, getFacility: () => undefined })).toEqual([]);

  const areas = [a, b, near].map(facility => new ows.ServiceAreaOutputItem({ facility }));
  // The third area lies near the first facility, so it joins that group and opens none of its own.
  expect(new ows.ServiceAreaOutput({ items: areas }).group()).toEqual([
    [areas[0], areas[2]],
    [areas[1]],
  ]);
  expect([
    new ows.ClosestFacilityResult().group(schema),
    new ows.ServiceAreaResult().group(),
  ]).toEqual([null, null]);
});

test('a route arrives with the fields of its roads, which travel once', async () => {
  const { roads } = chains([path('0 0,5 0'), path('5 0,5 5'), path('5 5,9 5')]);
  const { fields } = roads[0].feature!;
  // Only the middle road keeps its fields, so the first can get them only through the chain.
  for (const index of [0, 2]) roads[index].feature!.setFields(null);
  service.answer = new ows.RouteOutput({ roadInfo: roads[0] });
  const client = new ows.RestWNASService(service.promising());
  const input = new ows.RouteInput({ stops: points('0 0,9 5') });
  const output = await client.route('roads & ways', input);
  const road = output!.roadInfo!;
  expect(road).toBeInstanceOf(ows.Road);
  expect(road.corner()).toBe(-90);
  expect(road.getFields()).toEqual(fields);
  expect(road.nextRoad!.nextRoad!.feature!.fields).toBeNull();
  // The name of the network is escaped, so its spaces and ampersand cannot break the path.
  expect(service.requests).toEqual([
    `POST /wnas/roads%20%26%20ways/route ${JSON.stringify(input)}`,
  ]);
  road.unReset();
  // After unReset the first road has no fields to tell, and the feature of the middle road, which
  // brought them, holds null.
  expect([road.getFields(), road.nextRoad!.feature!.fields]).toEqual([undefined, null]);
});

test('both clients rebuild what they find', async () => {
  const promising = new ows.RestWNASService(service.promising());
  const calling = new ows.RestNetworkAnalysisService(service.calling());
  const stops = new ows.RouteParameters();
  const facilities = new ows.ClosestFacilityParameters();
  const areas = new ows.ServiceAreaParameters();
  // Turns the callbacks into a promise, so that both clients can be awaited alike. It has a name
  // because the failing call at the end uses it again.
  const route = () => told<object>((...done) => calling.route(stops, ...done));
  const cases: [path: string, answer: object, ask: () => Promise<object>][] = [
    [
      '/wnas/a/closestFacility',
      new ows.ClosestFacilityOutput(),
      () => promising.closestFacility('a', new ows.ClosestFacilityInput()),
    ],
    [
      '/wnas/a/serviceArea',
      new ows.ServiceAreaOutput(),
      () => promising.serviceArea('a', new ows.ServiceAreaInput()),
    ],
    ['/route', new ows.RouteResult(), route],
    [
      '/closestFacility',
      new ows.ClosestFacilityResult(),
      () => told((...done) => calling.closestFacility(facilities, ...done)),
    ],
    [
      '/serviceArea',
      new ows.ServiceAreaResult(),
      () => told((...done) => calling.serviceArea(areas, ...done)),
    ],
  ];
  for (const [path, answer, ask] of cases) {
    service.answer = answer;
    // Comparing constructors shows that the answer is an instance of its class again and not a
    // plain object.
    expect((await ask()).constructor).toBe(answer.constructor);
    expect(service.requests.pop()).toContain(`POST ${path} {`);
  }
  // Set after the loop, because the calls above need to succeed. The failure callback then rejects
  // the promise with the status.
  service.status = 500;
  await expect(route()).rejects.toMatchObject({ statusCode: 500 });
});
