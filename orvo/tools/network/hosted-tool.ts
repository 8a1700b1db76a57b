import type { WNASCapability } from '../../web/network/clients';
import type { BaseRouteInput } from '../../web/network/requests';
import type { CommandContext, IShowView } from '../host';
import { NetworkTool, type NetworkToolOptions } from './network-tool';

/** What is sent to the service. */
export { ClosestFacilityInput, RouteInput, ServiceAreaInput } from '../../web/network/requests';

/** By the names of the service; those of the host's views begin with them. */
export type Analysis = 'route' | 'closestFacility' | 'serviceArea';

export interface HostedToolOptions extends NetworkToolOptions {
  /** Asks the user for the rest of the request, and shows the answer. */
  showView?: IShowView;
}

/** How the tools reach the host's service and its view, which has a page for each step. */
export class HostedTool extends NetworkTool {
  showView: IShowView;
  networkAnalysisService!: CommandContext['WNASService'];
  networkAnalysisLayerName = '';
  /** What the network can do. Hosts know it by this spelling. */
  capabilitiy?: WNASCapability;
  private isAsking = false;

  constructor(options: HostedToolOptions = {}) {
    super(options);
    this.showView = options.showView!;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.networkAnalysisService = context.WNASService;
    this.networkAnalysisLayerName = context.WNASLayer;
    this.askCapability();
  }

  private async askCapability() {
    this.isAsking = true;
    try {
      this.capabilitiy = (await this.networkAnalysisService.getCapability(
        this.networkAnalysisLayerName,
      )) as WNASCapability;
    } catch (error) {
      console.error(error);
    } finally {
      this.isAsking = false;
    }
  }

  /** Once it is known which ways there are to count what roads cost. */
  protected openInput(analysis: Analysis, shown: object) {
    if (this.capabilitiy) {
      const expressions = this.capabilitiy.expressions?.[`${analysis}Expressions`];
      this.showView.activeView({ expressions, ...shown });
    } else if (!this.isAsking) {
      this.askCapability();
    }
  }

  /** The request is complete. */
  protected leaveInput(_analysis: Analysis) {}

  /** The user can correct what was asked. */
  protected backToInput(analysis: Analysis) {
    this.showView.childView = `${analysis}InputView`;
  }

  protected openResults(_analysis: Analysis, shown: object) {
    this.showView.activeView(shown);
  }

  protected ask(analysis: Analysis, request: BaseRouteInput): PromiseLike<unknown> {
    return this.networkAnalysisService[analysis](this.networkAnalysisLayerName, request as never);
  }
}
