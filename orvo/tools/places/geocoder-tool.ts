/*
 * Sends a pressed place to the host's geocoding service and shows the first address that comes
 * back, as a marker element on a layer and a tooltip beside it. The service, the tooltips and the
 * spatial reference come from the context, so `onCreate` must run before a press. One element and
 * one tooltip id serve each answer, so a new answer takes the place of the one before.
 */
import type { Element } from '../../elements/element';
import type { ElementLayer } from '../../layers/element-layer';
import type { Pointer } from '../../map/i-map';
import { Tooltip } from '../../map/widgets/records';
import type { GeocodeData } from '../../web/places/geocoding';
import { contentOf } from '../description';
import type { CommandContext } from '../host';
import { takes } from '../takes';
import { Tool, type ToolOptions } from '../tool';
import { withProgress } from '../with-progress';

interface Options extends ToolOptions {
  geoCoderLayer?: ElementLayer;
  /** Marks the place of the address. */
  pointEle?: Element;
}

/** How far around the pressed place to look, in the service's unit. */
const RADIUS = 500;

/**
 * A fixed id lets `show` remove the tooltip of the previous answer before it adds the next.
 */
const TOOLTIP = '000-000';

/** Tells the address of a pressed place. */
export class GeocoderTool extends takes(
  Tool,
  'tooltipWare',
  'WGCSService',
  'progress',
  'promptbox',
  'locationDesc',
  'spatialRef',
) {
  geoCoderLayer: ElementLayer;
  pointEle: Element;
  wgcsLayer!: string;

  constructor(options: Options = {}) {
    super({ ...options, cursor: options.cursor ?? 'help' });
    this.geoCoderLayer = options.geoCoderLayer!;
    this.pointEle = options.pointEle!;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.wgcsLayer = context.WGCSLayer;
  }

  /**
   * The fifth and sixth pointer values go out together with the srid; the selecting tools hit-test
   * with the third and fourth instead.
   */
  override onMouseDown(...[, , , , x, y]: Pointer) {
    // Requested outside `withProgress`, so that a call that throws at once ends here with its own
    // message; a promise that rejects later is left to `withProgress`.
    let asked: PromiseLike<GeocodeData[]>;
    try {
      asked = this.WGCSService.regeocoder(
        this.wgcsLayer,
        `${x},${y}`,
        this.spatialRef.srid,
        RADIUS,
      );
    } catch (error) {
      // There may be no service.
      this.log?.error(error);
      return this.promptbox.error('没有找到地名地址!');
    }
    withProgress(
      this,
      () => asked,
      '识别地名地址出错!',
      found => {
        // No answer and an empty list both lead to the notice; of several addresses the first
        // counts.
        if (found?.length) this.show(found[0]!);
        else this.promptbox.notify('没有找到地名地址!');
      },
    );
  }

  drags(): boolean {
    return false;
  }

  private show({ location, formattedAddress }: GeocodeData) {
    this.pointEle.geometry = location;
    this.geoCoderLayer.add(this.pointEle);
    this.geoCoderLayer.update(this.pointEle);
    const { longitude, latitude } = this.locationDesc;
    // Coordinates are rounded to four decimals: an x of 116.39128 reads 116.3913.
    const tooltip = new Tooltip({
      id: TOOLTIP,
      title: '位置识别',
      anchor: location,
      content: contentOf([
        ['地址:', formattedAddress],
        [`${longitude}:`, location!.x.toFixed(4)],
        [`${latitude}:`, location!.y.toFixed(4)],
      ]),
      offset: [0, -32],
    });
    // The last tooltip, which the next line closes, may be another tool's.
    this.tooltipWare.remove(TOOLTIP);
    this.tooltipWare.add(tooltip, true);
  }
}
