/*
 * Plays animations through an `Animator` on a layer that only records, and compares what was drawn
 * with worked-out values. Fake timers stand in for the frames of a browser, so minutes of play
 * take no real time. Three records are shared by the tests: `onLayer` holds the elements now on
 * the layer, `drawn` a snapshot for each redraw, and `told` the events in their order. `play` runs
 * a single pass and checks that it ended and cleaned up after itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Element } from '../elements/element';
import { Path } from '../geometry/lines/path';
import { Polyline } from '../geometry/lines/polyline';
import { Point } from '../geometry/point';
import type { ElementLayer } from '../layers/element-layer';
import { Color, PictureMarkerSymbol, type SimpleMarkerSymbol } from '../symbols';
import { Animator } from './animator';
import {
  AnimationParameter,
  PictureFlashParameter,
  PictureRotationParameter,
  PictureSlideParameter,
  PolylineFlashParameter,
  SimpleFlashParameter,
  SpreadWaterRippleParameter,
} from './parameters';
import { MarkerRotateAnimation } from './rotation-animations';

/**
 * Not emptied between tests: it relies on each animation taking its element off the layer when it
 * ends.
 */
const onLayer = new Set<Element>();
/** What the layer was asked to draw at each step. */
let drawn: Element[] = [];
const layer = {
  add: (element: Element) => void onLayer.add(element),
  remove: (element: Element) => void onLayer.delete(element),
  // An animation changes one symbol over and over, so without the copy each entry would show the
  // last state.
  update: (element: Element) => void drawn.push(element.copy()),
} as unknown as ElementLayer;

let animator: Animator;
let told: string[];

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => setTimeout(run, 16));
  // `clearTimeout` is read right here, so the fake timers must be in place already: the real one
  // can't cancel a fake timeout.
  vi.stubGlobal('cancelAnimationFrame', clearTimeout);
  drawn = [];
  told = [];
  animator = new Animator({ layer });
  for (const name of ['onRunning', 'onPaused', 'onFinished']) {
    animator.on(name, () => told.push(name));
  }
  animator.enable();
});

afterEach(() => {
  // Has to come first, while `cancelAnimationFrame` is still stubbed.
  animator.disable();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Plays one pass to its end. */
function play(parameter: AnimationParameter) {
  // Without `loop: false` the pass would begin again and `onFinished` would never come. The
  // longest pass here, the slide, needs 13 waits of about 9.1 seconds, well within the 400.
  animator.play(Object.assign(parameter, { loop: false }));
  vi.advanceTimersByTime(400_000);
  expect(told).toEqual(['onRunning', 'onFinished']);
  expect(onLayer.size).toBe(0);
}

const lineOf = (...places: [x: number, y: number][]) => {
  const path = new Path();
  for (const [x, y] of places) path.addPoint(new Point({ x, y }));
  const line = new Polyline({ spatialReference: 3857 });
  line.addGeometry(path);
  return line;
};

test('a ring grows and fades, and the colour of the caller stays', () => {
  const color = new Color({ r: 9 });
  const geometry = new Point();
  play(new SpreadWaterRippleParameter({ color, geometry, life: 1000, gap: 100, radius: 30 }));
  const rings = drawn.map(element => element.symbol as SimpleMarkerSymbol);
  // A life of 1000 in steps of 100 gives a `count` of 10. The first size is 30 / 10 = 3 and each
  // step adds 27 / 10; index 0 to 10 makes 11 rings.
  expect(rings.map(({ size }) => size.toFixed(1)).join(' ')).toBe(
    '3.0 5.7 8.4 11.1 13.8 16.5 19.2 21.9 24.6 27.3 30.0',
  );
  expect(rings[5]).toMatchObject({ borderColor: { r: 9, a: 127.5 }, fillColor: { a: 0 } });
  expect(color.a).toBe(255);
});

test.each([
  ['marker', SimpleFlashParameter],
  ['line', PolylineFlashParameter],
])('a %s flashes once less than it is told, border and all', (_what, Parameter) => {
  play(new Parameter({ color: new Color(), geometry: new Point(), count: 3, gap: 50 }));
  const colors = drawn.map(element => element.symbol as SimpleMarkerSymbol);
  // A `count` of 3 becomes 4 * (3 - 1) = 8 steps, two flashes of four. The alpha is 255 times 0,
  // 1/4, 1/2 and 3/4.
  const flash = [0, 63.75, 127.5, 191.25];
  expect(colors.map(({ fillColor }) => fillColor.a)).toEqual([...flash, ...flash]);
  expect(colors.map(({ borderColor }) => borderColor.a)).toEqual([...flash, ...flash]);
});

test('a picture travels along a line, turned as the line goes', () => {
  const geometry = lineOf([0, 0], [600, 0], [600, 400]);
  play(new PictureSlideParameter({ geometry, speed: 36, skip: 100, img: 'car.png' }));
  // A turning picture is redrawn twice at each stop, first for its symbol and then for its place,
  // so the odd entries give each stop once.
  const stops = drawn
    .filter((_, step) => step % 2)
    .map(({ geometry, symbol }) => {
      const { x, y } = geometry as Point;
      return [x, y, Math.round((symbol as PictureMarkerSymbol).rotation)];
    });
  expect(stops).toHaveLength(12);
  // Stop 6 is the corner, where the line turns up. Stop 11 would lie at 1100 of 1000 metres and
  // stays at the end; with no next stop its heading is 0, which the negation makes -0.
  expect([stops[0], stops[6], stops[9], stops[11]]).toEqual([
    [0, 0, -0],
    [600, 0, -90],
    [600, 300, -90],
    [600, 400, -0],
  ]);
});

test('a picture turns once around, and the symbol of the caller stays', () => {
  const symbol = new PictureMarkerSymbol({ rotation: 45 });
  play(new PictureRotationParameter({ symbol, geometry: new Point(), clockwise: true, gap: 90 }));
  const angles = drawn.map(element => (element.symbol as PictureMarkerSymbol).rotation);
  // A `count` of 360 / 90 = 4 runs index 0 to 4, hence five angles; 315 + 90 = 405 wraps to 45.
  expect(angles).toEqual([135, 225, 315, 45, 135]);
  expect(symbol.rotation).toBe(45);
});

// Stopping leaves `pasued` set, so the step of 30 ms only turns the marker because `start` clears
// it.
test('an animation that was stopped in a pause can start again', () => {
  const turn = new MarkerRotateAnimation({ gap: 30, loop: false, layer });
  turn.start();
  turn.pause();
  turn.stop();
  turn.start();
  turn._step(30);
  expect(turn.angle).toBe(30);
  turn.stop();
});

test('an animation goes on until it is stopped, and rests while it is paused', () => {
  const id = animator.play(
    new PictureFlashParameter({ geometry: new Point(), count: 1, gap: 100 }),
  );
  vi.advanceTimersByTime(10_000);
  const steps = drawn.length;
  // With `count` 1 a pass draws at index 0 and begins again at index 1. Frames of 16 ms stretch
  // the gap to 112, so a redraw comes every 224 ms, about 44 in all.
  expect(steps).toBeGreaterThan(30);
  animator.pause(id!);
  vi.advanceTimersByTime(10_000);
  expect(drawn).toHaveLength(steps);
  animator.resume(id!);
  vi.advanceTimersByTime(1000);
  expect(drawn.length).toBeGreaterThan(steps);
  animator.stop(id!);
  animator.stop('another');
  expect(animator.play(new AnimationParameter())).toBeUndefined();
  expect(told).toEqual(['onRunning', 'onPaused', 'onRunning', 'onFinished']);
  expect(onLayer.size).toBe(0);

  animator.play(new PictureFlashParameter({ geometry: new Point(), count: 1, gap: 100 }));
  animator.disable();
  expect([onLayer.size, told.length]).toEqual([0, 5]);
});
