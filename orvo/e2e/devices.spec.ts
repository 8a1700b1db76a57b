/*
 * Follows a device whose position is asked for once a second, on a clock that the test moves by
 * hand. The global `place` links both sides: the test sets it, the provider in the page reads it
 * at the next tick, and the marker and its track are then checked by pixels.
 */
import { expectColors, openMap, test } from './sdk';

declare global {
  /** Where the device is. */
  var place: { x: number; y: number };
}

test('a device moves on the map and leaves a track', async ({ page }) => {
  // The clock has to be replaced before the page starts any timer, or runFor would not drive the
  // tracking.
  await page.clock.install();
  await openMap(page);
  await page.evaluate(() => {
    const { Color, SimpleLineSymbol, SimpleMarkerSymbol } = orvo.sfs;
    const layer = new orvo.lys.ElementLayer();
    map.addLayer(layer);
    const trackor = new orvo.advan.DeviceTrackor({
      layer,
      interval: 1000,
      trackSymbol: new SimpleLineSymbol({ width: 6, color: Color.fromHex('#00f') }),
      deviceProviderMock: Object.assign(new orvo.advan.IDeviceProvider(), {
        position: () => new orvo.advan.Device(place),
      }),
    });
    const fillColor = Color.fromHex('#f00');
    const onlineSymbol = new SimpleMarkerSymbol({ size: 10, fillColor, borderColor: fillColor });
    trackor.startTrack(new orvo.advan.Device({ x: -50, y: 0, onlineSymbol }));
  });
  const [red, blue, white] = ['#ff0000', '#0000ff', '#ffffff'];
  await expectColors(page, { '50 100': red, '75 100': white, '100 100': white });
  for (const [place, colors] of [
    [
      { x: 0, y: 0 },
      { '75 100': blue, '100 100': red, '100 75': white },
    ],
    [
      { x: 0, y: 50 },
      { '75 100': blue, '100 75': blue, '100 50': red },
    ],
  ] as const) {
    // `void` keeps evaluate from sending the whole global object back as its result.
    await page.evaluate(place => void Object.assign(globalThis, { place }), place);
    await page.clock.runFor(1000);
    await expectColors(page, colors);
  }
});
