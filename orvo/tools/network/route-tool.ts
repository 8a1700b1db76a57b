import { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import { Polyline } from '../../geometry/lines/polyline';
import type { Point } from '../../geometry/point';
import { Tooltip } from '../../map/widgets/records';
import type { BaseSymbol } from '../../symbols/symbol';
import type { RouteOutput } from '../../web/network/answers';
import type { Line } from '../../web/network/directions';
import { contentOf, type Description } from '../description';
import { takes } from '../takes';
import { AnalysisTool, handed } from './analysis-tool';
import { type HostedToolOptions, RouteInput } from './hosted-tool';
import { NetworkDrawType } from './network-tool';
import { guide } from './route-guide';

interface Options extends HostedToolOptions {
  routeSymbol?: BaseSymbol;
  /** Shows the road that the view points out. */
  roadElement?: Element;
  /** Drawn as stops. */
  stopPointElement?: Element;
  /** Its symbol travels along the route. */
  routePointElement?: Element;
}

/** In milliseconds. */
const STEP = 100;

/** @param angle in degrees; to the right is positive, 180 is back */
function directions(angle: number): string {
  const size = Math.abs(angle);
  if (size <= 1) return '前方直行';
  if (size >= 179) return '前方调头';
  return `前方${angle > 0 ? '右' : '左'}转${guide.angleText(size)}度`;
}

/** Tools measure no single paths, in which some services describe roads. */
function measurable(line: Line): Line {
  if (line.getGeometryType() !== GeometryType.Path) return line;
  const polyline = new Polyline();
  polyline.addGeometry(line);
  return polyline;
}

/** Finds the shortest way through stops. */
export class RouteTool extends takes(AnalysisTool<RouteInput, RouteOutput>, 'tooltipWare') {
  routeSymbol?: BaseSymbol;
  roadElement?: Element;
  stopPointElement?: Element;
  routePointElement?: Element;
  /** Hosts know it by this spelling. */
  routeParamters!: RouteInput;
  drawType: string = NetworkDrawType.drawNone;
  /** Whether a point travels along the next route. */
  animation = false;
  private hint?: Tooltip;

  protected readonly kind = 'route';
  protected readonly complaints = {
    incomplete: '在进行最短路径分析之前请设置2个或2个以上的停靠点。',
    failed: '最短路径分析失败!',
  };

  constructor(options: Options = {}) {
    super(options);
    this.routeSymbol = options.routeSymbol;
    this.roadElement = options.roadElement;
    this.stopPointElement = options.stopPointElement;
    this.routePointElement = options.routePointElement;
  }

  protected get request() {
    return this.routeParamters;
  }

  protected begin() {
    this.routeParamters = new RouteInput({ srid: this.srid });
    const { routeParamters, showView } = this;
    return { routeParamters, showView, ...handed(this, 'setAnimation') };
  }

  setAnimation(animation: boolean) {
    this.animation = animation;
  }

  override switchDraw(drawType: string) {
    super.switchDraw(drawType);
    this.drawType = drawType;
    if (drawType === NetworkDrawType.drawStopPoint) this.draw(this.stopPointElement);
  }

  protected override take(geometry: Geometry) {
    if (this.drawType === NetworkDrawType.drawStopPoint) {
      this.routeParamters.addStop(geometry as Point);
    } else if (this.drawType !== NetworkDrawType.drawNone) {
      super.take(geometry);
    }
  }

  /** With the road that was pointed out of it. */
  protected override dropFound(request: RouteInput) {
    super.dropFound(request);
    this.displayRoad();
  }

  showResult(answer?: RouteOutput, request = this.routeParamters) {
    if (!answer?.route) return this.foundNothing();
    const { route } = answer;
    const road = guide.roadsOf(answer);
    answer.normalize(request.stops[0]!);
    this.addFound(new Element({ geometry: route, symbol: this.routeSymbol }), request);
    if (this.animation) {
      const symbol = this.routePointElement?.symbol;
      const traveller = new Element({ geometry: route.startPoint(), symbol });
      this.addFound(traveller, request);
      this.displayAnimation(traveller, guide.wayOf(route));
    }
    if (road) this.openResults(this.kind, { road, ...handed(this, 'displayRoad') });
  }

  /** Moves an element from vertex to vertex; at the end it disappears. */
  displayAnimation(traveller: Element, route: Line) {
    let next = 1;
    const timer = setInterval(() => {
      if (next >= route.getPointCount()) {
        clearInterval(timer);
        return this.removeElement(traveller);
      }
      traveller.geometry = route.getPoint(next++);
      this.updateElement(traveller);
    }, STEP);
  }

  /**
   * Points out one road of the route, or none any more.
   * @param angle how far to turn at its end; the last road has none
   */
  displayRoad(geometry?: Line | null, angle?: number | null, show?: boolean) {
    const road = this.roadElement!;
    if (this.hint) this.tooltipWare.remove(this.hint.id);
    this.hint = undefined;
    this.removeElement(road);
    if (!show || !geometry) return;
    road.geometry = measurable(geometry);
    this.addElement(road);
    // Else it would come back beneath routes that were found since. Layers of a host's own kind may not
    // have an order.
    this.layer.bringTop?.(road);
    if (angle == null) return;
    const end = geometry.getPoint(geometry.getPointCount() - 1)!;
    this.showTip(road, end, [['提示:', directions(angle)]]);
  }

  showTip(road: Element, anchor: Point, description: Description) {
    this.hint = new Tooltip({
      id: road.id,
      title: guide.title,
      anchor,
      content: contentOf(description),
      layerId: this.layer.getLayerId(),
      offset: [0, 0],
      onClose: () => this.removeElement(road),
    });
    this.tooltipWare.add(this.hint, false);
    guide.show(this.map, road.geometry as Line, anchor);
  }
}
