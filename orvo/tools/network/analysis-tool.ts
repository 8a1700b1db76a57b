import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { WNASCapability } from '../../web/network/clients';
import type { BaseRouteInput } from '../../web/network/requests';
import type { CommandContext, IShowView } from '../host';
import { withProgress } from '../with-progress';
import { NetworkTool, type NetworkToolOptions } from './network-tool';

export interface AnalysisToolOptions extends NetworkToolOptions {
  /** Asks the user for the rest of the request, and shows the answer. */
  showView?: IShowView;
}

/** How an analysis differs from the others for its users. */
interface Words {
  /** The ways to count what roads cost, as the service lists them. */
  expressions: 'routeExpressions' | 'closestFacilityExpressions' | 'serviceAreaExpressions';
  /** Where the user can correct what was asked. */
  inputView?: string;
  /** What the user reads when there is too little to ask. */
  incomplete: string;
  failed: string;
}

/** Operations of a tool for a view, which runs them by themselves. */
export function handed<Tool extends object, Name extends keyof Tool>(tool: Tool, ...names: Name[]) {
  const bound = names.map(name => [name, (tool[name] as () => unknown).bind(tool)]);
  return Object.fromEntries(bound) as Pick<Tool, Name>;
}

/**
 * Asks the service of a network. When it is run it opens a view, in which the user chooses what to draw
 * and begins the analysis.
 */
export abstract class AnalysisTool<Request extends BaseRouteInput, Answer> extends NetworkTool {
  showView: IShowView;
  promptbox!: CommandContext['promptbox'];
  networkAnalysisService!: CommandContext['WNASService'];
  networkAnalysisLayerName = '';
  /** What the network can do. Hosts know it by this spelling. */
  capabilitiy?: WNASCapability;
  private isAsking = false;

  constructor(options: AnalysisToolOptions = {}) {
    super(options);
    this.showView = options.showView!;
  }

  protected abstract readonly words: Words;
  protected abstract readonly request: Request;
  /** Makes a new request, and answers what the view gets of it. */
  protected abstract begin(): object;
  protected abstract ask(request: Request): PromiseLike<Answer | undefined>;
  abstract showResult(answer: Answer | undefined, request?: Request): void;

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.promptbox = context.promptbox;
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

  override onClick(arg?: unknown) {
    this.activeCommand('ClearNetwork');
    const shown = this.begin();
    if (this.capabilitiy) {
      this.showView.activeView({
        expressions: this.capabilitiy.expressions?.[this.words.expressions],
        ...shown,
        ...handed(this, 'switchDraw', 'analysis', 'clearBarrier', 'onDrawing'),
      });
    } else if (!this.isAsking) {
      this.askCapability();
    }
    super.onClick(arg);
    this.setCursor('default');
  }

  /** Lets the user draw. */
  switchDraw(drawType: string) {
    super.onClick();
    this.drawBarrier(drawType);
  }

  override onEndDraw(element: Element) {
    super.onEndDraw(element);
    this.take(element.geometry!);
  }

  /** Puts what was drawn into the request. */
  protected take(geometry: Geometry) {
    this.request.addBarrier(geometry);
  }

  override removeBarrier(geometry: Geometry) {
    this.request.removeBarrier(geometry);
  }

  async analysis() {
    const { request, words } = this;
    request.normalize();
    if (!request.isValid()) {
      this.promptbox.notify(words.incomplete);
      return this.backToInput();
    }
    this.activeCommand('NoopTool');
    const isAnswered = await withProgress(
      this,
      () => this.ask(request),
      words.failed,
      answer => this.showResult(answer, request),
    );
    if (!isAnswered) this.backToInput();
  }

  protected foundNothing() {
    this.promptbox.notify('无分析结果');
    this.backToInput();
  }

  private backToInput() {
    const { inputView } = this.words;
    if (inputView) this.showView.childView = inputView;
  }
}
