// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import orvo from '..';
import { RestConsultQueryService } from './meetings';
import { RestGeoCoderService, RestPlaceSearchService } from './places/older-clients';
import { testService, told } from './test-service';

const { cat, ows } = orvo;
const { Envelope, Point } = orvo.sfs;

/**
 * Shared by all tests. It records requests and headers, and sends whatever its answer is set to.
 * The tests compare the whole list of requests, so each must start with an empty one.
 */
const service = testService();

/**
 * Loose on purpose, so that the two helpers below accept any client that is built from one options
 * object.
 */
type Client<T> = new (options: object) => T;

/** A client that promises, and one that calls back. */
const asks = <T>(Client: Client<T>) => new Client(service.promising());
/**
 * These clients return nothing to wait for. In the tables, told makes a promise of their
 * callbacks, which are passed as done after the operation's own arguments.
 */
const tells = <T>(Client: Client<T>) => new Client(service.calling());

const point = new Point({ x: 1, y: 2 });
const other = new Point({ x: 3, y: 4 });
/**
 * The body that RestWTOSService and RestWTRSService send for two geometries. The topology clients
 * that call back send a plain array of the two instead.
 */
const pair = new ows.TopologicalGeometry({ geometry: point, otherGeometry: other });
/**
 * Four different numbers, so that a wrong order shows: requests must carry them as 0,10,100,110.
 */
const box = new Envelope({ minx: 0, miny: 10, maxx: 100, maxy: 110 });
const filter = new ows.WbsSpatialFilter({ geometry: box });
const schema = new ows.PlotSchema({ name: 'a' });
/**
 * The queried layer, the drawn layers and the number of features, then the box, the picture's
 * size, the pixel, the reference system and the format. The first three are cast separately
 * because "as const" would make the list of layers readonly. The pixel 100.5, 200.4 must arrive
 * rounded, as X=101 and Y=200.
 */
const pixel: Parameters<InstanceType<typeof ows.RestWMSService>['getFeatureInfo']> = [
  ...(['roads', ['roads', 'rivers'], 5] as [string, string[], number]),
  ...([box, 800, 600, 100.5, 200.4, 'EPSG:3857', 'image/png'] as const),
];
/**
 * Bodies are compared as text, so the order of members counts too.
 */
const json = JSON.stringify;

// Each row pairs an operation with the one request it must cause: verb, address and, if there is
// one, the body. Addresses are expected as the service receives them, so a layer "L/1" is the
// single step L%2F1. Zero is treated differently by operation: geocoder leaves its last argument
// out, while regeocoder writes radius=0 and search writes srid=0 and page_index=0. Escaping
// differs as well: the keyword of geocoder has even its equals sign escaped, while the filter of
// search keeps a=1 readable.
test.each<[ask: () => Promise<unknown>, request: string]>([
  // Catalogue
  [() => asks(cat.RestRenderDescriptorService).findAll(), 'GET /wscs/render/findAll'],
  [
    () => asks(cat.RestRenderDescriptorService).findByName('roads & ways'),
    'GET /wscs/render/findByName?name=roads%20%26%20ways',
  ],
  [() => asks(cat.RestStyleDescriptorService).findAll(), 'GET /wscs/style/findAll'],
  [() => asks(cat.RestStyleDescriptorService).findEntityStyle(), 'GET /wscs/style/findEntityStyle'],
  [
    () => asks(cat.RestStyleDescriptorService).findStyleSummaries(),
    'GET /wscs/style/findStyleSummaries',
  ],

  // Maps and tiles
  [() => asks(ows.RestWDMSService).getCapability('a'), 'GET /wdms/getCapability?name=a'],
  [() => asks(ows.RestWVTSService).getCapability('a'), 'GET /wvts/getCapability?name=a'],
  [() => asks(ows.RestWTTSService).getCapability('a'), 'GET /wtts/getCapability?name=a'],
  [() => asks(ows.RestWMTSService).getCapabilities(), 'GET /wmts/getCapabilities'],
  [() => asks(ows.RestWOPSService).getCapabilities(), 'GET /wops/getCapabilities'],
  [() => asks(ows.RestWBTSService).getCapabilities(), 'GET /wbts/getCapabilities'],
  [
    () => asks(ows.RestWMSService).getFeatureInfo(...pixel),
    'GET /wms?REQUEST=GetFeatureInfo&EXCEPTIONS=application/json&BBOX=0,10,100,110&X=101&Y=200' +
      '&INFO_FORMAT=application/json&QUERY_LAYERS=roads&FEATURE_COUNT=5&Layers=roads,rivers' +
      '&Srs=EPSG:3857&WIDTH=800&HEIGHT=600&format=image/png',
  ],

  // Places
  [
    () => asks(ows.RestWGCSService).geocoder('poi', 'a&b=楼', '', 0),
    'GET /wgcs/geocoder?layerName=poi&keyword=a%26b%3D%E6%A5%BC',
  ],
  [
    () => asks(ows.RestWGCSService).regeocoder('poi', '120.5,30.25', 4326, 0),
    'GET /wgcs/regeocoder?layerName=poi&location=120.5,30.25&srid=4326&radius=0',
  ],
  [
    () => asks(ows.RestWGCSService).search('poi', '', undefined, 0, 'a=1', 0, 25),
    'GET /wgcs/search?layerName=poi&srid=0&filter=a=1&page_index=0&page_size=25',
  ],
  [
    () => asks(ows.RestWGCSService).search2('poi', 'a', { x: 120.5, y: 30.25 }, 500),
    'GET /wgcs/search?layerName=poi&keyword=a&boundary=nearby(120.5,30.25,500)',
  ],

  // Topology
  [() => asks(ows.RestWTOSService).buffer(point, 5), `POST /wtos/buffer?distance=5 ${json(point)}`],
  [
    () => asks(ows.RestWTOSService).symmetricDifference(point, other),
    `POST /wtos/symDifference ${json(pair)}`,
  ],
  [() => asks(ows.RestWTOSService).cut(point, other), `POST /wtos/cut ${json(pair)}`],
  [
    () => asks(ows.RestWTRSService).within(point, other),
    `POST /wtrs/relation?topoRelation=128 ${json(pair)}`,
  ],
  [
    () => asks(ows.RestWTRSService).judgeTopoRelation(point, other, '1,2'),
    `POST /wtrs/judgeTopoRelation?topoRelationList=1,2 ${json(pair)}`,
  ],

  // Rasters
  [
    () => asks(ows.RestWRCSService).add('L/1', 2, 'W', 'E'),
    'GET /wrcs/L%2F1/add?value=2&outputWorkspace=W&outputEntity=E',
  ],
  [
    () => asks(ows.RestWRCSService).floor('L', 'W', 'E'),
    'GET /wrcs/L/floor?outputWorkspace=W&outputEntity=E',
  ],
  [() => asks(ows.RestWRCSService).mean('L', { a: 1 }), 'POST /wrcs/L/mean {"a":1}'],

  // Buildings
  [
    () => asks(ows.RestWBMSService).find('a', filter),
    `POST /wbms/find?layerName=a ${json(filter)}`,
  ],
  [() => asks(ows.RestWBMSService).getContent('a', 7), 'GET /wbms/getContent?layerName=a&id=7'],

  // Measures
  [() => asks(ows.RestWTMSService).length2D(point), `POST /wtms/length2D ${json(point)}`],
  [
    () => asks(ows.RestWTMSService).surfaceArea('dem', point),
    `POST /wtms/dem/surfaceArea ${json(point)}`,
  ],
  [
    () => told((...done) => asks(ows.RestMeasureService).measure2D({ a: 1 }, ...done)),
    'POST /measure2D {"a":1}',
  ],

  // Clients that call back
  [
    () =>
      told((...done) =>
        tells(ows.RestPlotService).list('u', '2020-01-02 08:30:00', '2021', ...done),
      ),
    'GET /history?userId=u&beginTime=2020-01-02%2008%3A30%3A00&endTime=2021',
  ],
  [
    () => told((...done) => tells(ows.RestPlotService).save(schema, ...done)),
    `POST / ${json(schema)}`,
  ],
  [() => told((...done) => tells(ows.RestPlotService).load('7', ...done)), 'GET /?schemaId=7'],
  [() => told((...done) => tells(ows.RestPlotService).delete('7', ...done)), 'DELETE /?schemaId=7'],
  [
    () =>
      told((...done) => tells(ows.RestTopologicalOperatorService).simplify(point, 0.5, ...done)),
    `POST /simplify?distanceTolerance=0.5 ${json(point)}`,
  ],
  [
    () =>
      told((...done) =>
        tells(ows.RestTopologicalOperatorService).symmetricDifference(point, other, ...done),
      ),
    `POST /symmetricDifference ${json([point, other])}`,
  ],
  [
    () =>
      told((...done) => tells(ows.RestTopologicalRelationService).equals(point, other, ...done)),
    `POST /equals ${json([point, other])}`,
  ],
  [
    () => told((...done) => tells(ows.RestWebBuildingService).getContent('a', 7, ...done)),
    'GET /getContent?layerName=a&id=7',
  ],
  [
    () =>
      told((...done) =>
        tells(RestGeoCoderService).reGeocode('1,2', 'wgs84', true, 'json', ...done),
      ),
    'GET /regeo?location=1,2&coord_type=wgs84&get_poi=true&output=json',
  ],
  [
    () =>
      told((...done) =>
        tells(RestPlaceSearchService).search('a&b', 'box', 'f', 25, 0, 'json', ...done),
      ),
    'GET /search?keyword=a%26b&boundary=box&filter=f&page_size=25&page_index=0&output=json',
  ],
  [
    () => told((...done) => tells(RestConsultQueryService).query('2020-01-02', '2021', ...done)),
    'GET /Query?startTime=2020-01-02&endTime=2021',
  ],
  [
    () => told((...done) => tells(RestConsultQueryService).query('a&b', ...done)),
    'GET /Query?keyWord=a%26b',
  ],
  [
    () => told((...done) => tells(RestConsultQueryService).queryOnLineMemeber('m', ...done)),
    'GET /QueryOnLineMemeber?meetingId=m',
  ],
  [
    () => told((...done) => tells(RestConsultQueryService).queryAllOnLineMemeber(...done)),
    'GET /QueryAllOnLineMemeber',
  ],
  [
    () => told((...done) => tells(RestConsultQueryService).download('m', ...done)),
    'GET /Download?meetingId=m',
  ],
])('$1', async (ask, request) => {
  // The answer itself doesn't matter here; waiting for it makes sure that the request has been
  // recorded.
  await ask();
  // Comparing the whole list also rules out a second request.
  expect(service.requests).toEqual([request]);
});

const areaLength = new ows.AreaLengthResult({ area: 5 });
/**
 * A record inside a list inside a record, to see that rebuilding reaches the inner ones.
 */
const found = new ows.GeoSearchData({ count: 1, datas: [new ows.GeocodeData({ name: 'a' })] });

// Each row holds an operation, what the service sends and, where that differs, what the caller
// must get. Relations arrive as one number, a sum of powers of two: 20 is 4 + 16 and gives [4,
// 16], and 0 gives an empty list. The style summaries have a $type that no class goes by and must
// come through untouched.
test.each<[ask: () => Promise<unknown>, sent: unknown, answer?: unknown]>([
  [() => asks(ows.RestWTMSService).area2D(point), areaLength],
  [() => asks(ows.RestWTMSService).length2D(point), 12.5],
  [() => asks(ows.RestWGCSService).search('poi'), found],
  [
    () => asks(ows.RestWMSService).getCapability('a'),
    new ows.WMSCapability({ name: 'a', srid: 3857 }),
  ],
  [() => asks(cat.RestRenderDescriptorService).findByName('a'), new cat.UniqueRenderDescriptor()],
  [() => asks(cat.RestStyleDescriptorService).findStyleSummaries(), [{ $type: 'unknown' }]],
  [() => asks(ows.RestWTRSService).judgeTopoRelation(point, other, ''), 0, []],
  [() => asks(ows.RestWTRSService).judgeTopoRelation(point, other, ''), 20, [4, 16]],
  [() => told((...done) => asks(ows.RestMeasureService).altitude({}, ...done)), 3],
  [() => told((...done) => asks(ows.RestMeasureService).altitudes({}, ...done)), [areaLength]],
  [() => told((...done) => tells(ows.RestTopologicalOperatorService).boundary(point, ...done)), ''],
  [
    () => told((...done) => tells(ows.RestTopologicalOperatorService).buffer(point, 5, ...done)),
    other,
  ],
  // No features lie in the area.
  [
    () => told((...done) => tells(ows.RestBufferService).buffer(new ows.BufferInput(), ...done)),
    new ows.BufferOutput({ bufferArea: other }),
  ],
])('answer %$: %o', async (ask, sent, answer = sent) => {
  // Has to be set before the client asks. Rows without a third member expect exactly what was
  // sent.
  service.answer = sent;
  const given = await ask();
  expect(given).toEqual(answer);
  // toEqual doesn't compare classes, so a plain object with the right members would pass without
  // this line. For lists it only shows that an array came back.
  if (typeof answer === 'object') expect(given!.constructor).toBe(answer!.constructor);
});

test('the answer of a relation brings back what the geometry carried', async () => {
  service.answer = true;
  const client = tells(ows.RestTopologicalRelationService);
  // The target is no part of a Point; the page puts it there to recognise the geometry when the
  // answer arrives.
  const subject = Object.assign(new Point(), { target: 'door 7' });
  // Collects everything that the success function receives. No failure function is given, so a
  // failed call would leave the promise open until the test times out.
  const answered = (geometry: InstanceType<typeof Point> | null) =>
    new Promise(done => client.touches(geometry, other, (...args) => done(args)));
  expect(await answered(subject)).toEqual([true, 'door 7']);
  // Without a geometry there is no target, and the answer must come alone: a trailing undefined
  // would make the array longer and fail the test.
  expect(await answered(null)).toEqual([true]);
});

test('features of one layer of a map are found by a pixel', async () => {
  // The geometry is null, so the feature is known by its id and properties alone. The answer's
  // reference system differs from the one that the client asks with.
  service.answer = {
    type: 'FeatureCollection',
    crs: { properties: { name: 'EPSG:3857' } },
    features: [{ type: 'Feature', id: 'roads.7', properties: { name: 'a' }, geometry: null }],
  };
  // The single layer goes out both as the queried and as the drawn one, with its "&" escaped in
  // both places.
  const client = new ows.IdentifyService({
    url: `${service.url}/wms`,
    layer: 'r&b',
    srs: 'EPSG:4326',
  });
  // The size is a pair of width and height, and the pixel is rounded as above.
  const features = await told<InstanceType<typeof orvo.sfs.Feature>[] | undefined>((...done) =>
    client.identify([800, 600], box, 100.5, 200.4, ...done),
  );
  expect(features!.map(feature => [feature.objectId, feature.getValue('name')])).toEqual([
    ['roads.7', 'a'],
  ]);
  // The count of 50 and the picture format aren't given by this test; they are the client's own.
  expect(service.requests).toEqual([
    'GET /wms?REQUEST=GetFeatureInfo&EXCEPTIONS=application/json&BBOX=0,10,100,110&X=101&Y=200' +
      '&INFO_FORMAT=application/json&QUERY_LAYERS=r%26b&FEATURE_COUNT=50&Layers=r%26b' +
      '&Srs=EPSG:4326&WIDTH=800&HEIGHT=600&format=image/png',
  ]);
  // The client was given no token, so the header must be absent altogether.
  expect(service.headers).not.toHaveProperty('authorization');
});

test('a piece of a coverage is downloaded by the page', () => {
  // Stands in for the real click, so that nothing is opened. The link is in the document only for
  // that moment, which is why it is examined in here. An arrow function wouldn't get the link as
  // "this".
  const clicked = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
    this: HTMLAnchorElement,
  ) {
    expect([this.isConnected, this.target]).toEqual([true, '_blank']);
    // The box comes from the argument of cutRaster, the other values from the options. In the
    // coverage "r&b 楼", the "&", the space and the character are all escaped.
    expect(this.href).toBe(
      'http://a/wcs?version=1.0.0&crs=EPSG:4326&request=GetCoverage&coverage=r%26b%20%E6%A5%BC' +
        '&bbox=0,10,100,110&width=800&height=600&format=GeoTIFF&service=WCS',
    );
  });
  new ows.RestCutRasterLayerService({
    url: 'http://a/wcs',
    version: '1.0.0',
    crs: 'EPSG:4326',
    coverage: 'r&b 楼',
    width: 800,
    height: 600,
    format: 'GeoTIFF',
  }).cutRaster(box);
  // Without this, the checks inside the replacement could be skipped unnoticed.
  expect(clicked).toHaveBeenCalledOnce();
  // The link must be gone again after the click.
  expect(document.querySelector('a')).toBeNull();
  // The prototype is shared by all links, so the real click has to be put back.
  clicked.mockRestore();
});
