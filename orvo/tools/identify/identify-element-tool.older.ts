/*
 * Looks up the features at a point of the view through `identifyService` and hands them to a host
 * view. `ask` makes the request and `show` passes on its answer.
 */
import type { Feature } from '../../features/feature';
import type { ILayer } from '../../layers/layer';
import { takes } from '../takes';
import { AskOnceTool } from './ask-once';

type Found = Feature[] | undefined;

/** Asks the map's server, once, what lies under the pointer. */
export class IdentifyElementTool extends takes(
  AskOnceTool<Found>,
  'identifyService',
  'viewFacade',
) {
  protected readonly complaint = '调用元素识别服务异常';

  /** Not available during a request. */
  override isEnabled(): boolean {
    return this.progress.status();
  }

  protected ask(x: number, y: number) {
    const { map, identifyService } = this;
    // The service answers through callbacks, so the promise's own resolve and reject are given to
    // it; a failure then rejects the promise.
    return new Promise<Found>((found, failed) =>
      identifyService.identify(map.getViewSize()!, map.getExtent(), x, y, found, failed),
    );
  }

  protected show(featureSet: Found, layer?: ILayer) {
    const { selectionSet } = this;
    this.viewFacade.activeView('centerView', 'identifyView', { layer, featureSet, selectionSet });
  }
}
