import type { BaseRouteParameters } from '../../web/network/requests';
import type { CommandContext } from '../host';
import { takes } from '../takes';
import { NetworkTool } from './network-tool';

export {
  ClosestFacilityParameters as ClosestFacilityInput,
  RouteParameters as RouteInput,
  ServiceAreaParameters as ServiceAreaInput,
} from '../../web/network/requests';

type Analysis = 'route' | 'closestFacility' | 'serviceArea';

/** How the tools reach the host's service and its views, of which each analysis has its own. */
export class HostedTool extends takes(NetworkTool, 'viewFacade') {
  networkAnalysisService!: CommandContext['networkAnalysis'];
  /** Views are known by name here. */
  declare showView?: undefined;

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.networkAnalysisService = context.networkAnalysis;
  }

  protected openInput(analysis: Analysis, shown: object) {
    this.viewFacade.activeView('centerView', `${analysis}InputView`, shown);
  }

  protected leaveInput(analysis: Analysis) {
    this.viewFacade.showView(`${analysis}InputView`, false);
  }

  /** The user opens the view again by the tool itself. */
  protected backToInput(_analysis: Analysis) {}

  protected openResults(analysis: Analysis, shown: object) {
    this.viewFacade.activeView('centerView', `${analysis}DetailView`, shown);
  }

  protected ask(analysis: Analysis, request: BaseRouteParameters): PromiseLike<unknown> {
    return new Promise((done, failed) =>
      this.networkAnalysisService[analysis](request as never, done, failed),
    );
  }
}
