/*
 * Moves a marker along a line at a given speed. At the start the line is measured in Web Mercator,
 * which yields the number of stops and the time between them. Each step then places the marker at
 * the stop of its index, converted back to the system of the line, and can turn a picture towards
 * the next stop.
 */
import type { Polyline } from '../geometry/lines/polyline';
import type { Point } from '../geometry/point';
import { signedArea } from '../geometry/point-list';
import { ProjectService } from '../measure/project-service';
import type { PictureMarkerSymbol, SimpleMarkerSymbol } from '../symbols/markers';
import { type AnimationOptions, TrackAnimation } from './animation';

/** Web Mercator. */
const METRIC = 3857;

interface Options extends AnimationOptions {
  symbol?: SimpleMarkerSymbol | PictureMarkerSymbol;
  line?: Polyline;
  /** In kilometres an hour. */
  speed?: number;
  /** Metres from one stop to the next. */
  skip?: number;
  /** Whether the marker turns with the line. */
  updateStyle?: boolean;
}

/** A marker that travels along a line. */
export class SlideAnimation extends TrackAnimation {
  symbol?: Options['symbol'];
  line: Polyline;
  speed: number;
  skip: number;
  _updateStyle?: boolean;
  private metric?: Polyline;
  private reversed = false;
  private readonly projector = new ProjectService();

  constructor(options: Options = {}) {
    super(options);
    this.symbol = options.symbol;
    this.line = options.line as Polyline;
    this.speed = options.speed as number;
    // 0 becomes 1 too, since the length is divided by it.
    this.skip = options.skip || 1;
    this._updateStyle = options.updateStyle;
  }

  override doStart() {
    const { line, speed, skip, projector } = this;
    this.reversed = isCounterClockwise(line);
    // A line that doesn't say where it lies is measured as it is.
    this.metric = line.spatialReference ? (projector.transform(line, METRIC) as Polyline) : line;
    const length = this.metric.length();
    this.count = Math.floor(length / skip) + 1;
    // Metres over kilometres an hour, times 3600, gives milliseconds. 1000 metres at 36 take
    // 100,000 ms; with a `skip` of 100 the `count` is 11 and the gap about 9,091 ms.
    this.gap = ((length / speed) * 3600) / this.count;
    this.track(this.stopAt(0), this.symbol);
  }

  override doUpdate(index: number, count: number) {
    if (!this.trackElement) return;
    this.trackElement.geometry = this.stopAt(index);
    if (this._updateStyle) {
      // At the last index both are the same stop, so the heading falls to 0.
      const [from, to] = [this.metricStop(index), this.metricStop(Math.min(index + 1, count))];
      const heading = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
      (this.symbol as PictureMarkerSymbol).rotation = this.reversed ? heading : -heading;
      this.redraw(true);
    }
    this.redraw(false);
  }

  private metricStop(index: number): Point {
    // Copied because the next line writes to it. The stop is marked as metric even if the line
    // names no system; `stopAt` then converts between equal systems.
    const stop = this.metric!.getPartPoint(index * this.skip)!.copy();
    stop.spatialReference = METRIC;
    return stop;
  }

  /** In the system of the line. */
  private stopAt(index: number) {
    return this.projector.transform(this.metricStop(index), this.line.spatialReference || METRIC);
  }
}

function isCounterClockwise(line: Polyline): boolean {
  const start = line.startPoint();
  // An open line, or one without a start, counts as not reversed; only for a closed one is the
  // sign of the area asked.
  if (!start?.equals(line.endPoint()!)) return false;
  return signedArea(line.paths.flatMap(path => path.points)) > 0;
}
