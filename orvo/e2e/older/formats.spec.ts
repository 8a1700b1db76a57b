/*
 * Two tests run whole round trips inside the page. They build a feature set, write it with toGML,
 * read the text back with fromGML and hand only plain strings to the test process. Nothing is
 * drawn, so no map is opened.
 */
import { expect, test } from '../sdk';

test.use({ build: 'older' });

test('features go through the page’s own engine to a file and back, each format in its own way', async ({
  page,
}) => {
  const read = await page.evaluate(() => {
    const { fea, geom, format } = orvo;
    const fields = new fea.Fields();
    fields.add(new fea.Field({ name: 'name' }));
    const features = new fea.FeatureSet(fields);
    const parts = ['((0 0,2 0,2 2,0 0))', '((5 5,6 5,6 6,5 5))'];
    const feature = features.createFeature();
    feature.setValue('name', 'main door');
    // The array joins with a comma inside the template, giving a multipolygon of two parts. It is
    // read back as one polygon with two rings, which is what `both` spells out.
    feature.geometry = geom.GeometryFormatter.fromWKT(`multipolygon(${parts})`);
    features.add(feature);

    const formats = ['door', 'gate'].map(
      featureType =>
        new format.GmlFormat({ srsName: 'EPSG:3857', featureNS: 'urn:site', featureType }),
    );
    return formats.map(gml => {
      const text = gml.toGML(features);
      const [back] = gml.fromGML(text).getFeatures();
      const holder = back!.getValue('name') as InstanceType<typeof fea.Value>;
      return [/<(door|gate)/.exec(text)?.[1], holder.getValue(), back!.geometry?.asWkt()];
    });
  });
  const both = 'polygon((0 0,2 0,2 2,0 0),(5 5,6 5,6 6,5 5))';
  expect(read).toEqual([
    ['door', 'main door', both],
    ['gate', 'main door', both],
  ]);
});

test('collections, circles and empty polygons go to a file and back', async ({ page }) => {
  const read = await page.evaluate(() => {
    const { fea, geom, format } = orvo;
    const features = new fea.FeatureSet(new fea.Fields());
    const text = 'geometrycollection(linestring(0 0,1 1),point(1 2))';
    // No y is given and it counts as 0. With radius 2 the outline starts at 5 + 2, hence "7 0"
    // below.
    const center = new geom.Point({ x: 5 });
    for (const geometry of [
      geom.GeometryFactory.createGeometryFromWkt(text)!,
      new geom.Circle({ center, radius: 2 }),
      new geom.Polygon(),
    ]) {
      const feature = features.createFeature();
      feature.geometry = geometry;
      features.add(feature);
    }
    const gml = new format.GmlFormat({ featureNS: 'urn:site', featureType: 'door' });
    const back = gml.fromGML(gml.toGML(features)).getFeatures();
    // Fifty characters are exactly the length of the collection's text, so that is compared whole,
    // while the long outline of the circle is cut.
    return back.map(({ geometry }) => geometry?.asWkt()?.slice(0, 50));
  });
  expect(read).toEqual([
    'geometrycollection(linestring(0 0,1 1),point(1 2))',
    expect.stringMatching(/^polygon\(\(7 0,6\.99/),
    'polygon()',
  ]);
});
