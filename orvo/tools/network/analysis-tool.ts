import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import { removeItem } from '../../geometry/point-list';
import type { BaseRouteInput } from '../../web/network/requests';
import { takes } from '../takes';
import { withProgress } from '../with-progress';
import { type Analysis, HostedTool } from './hosted-tool';

/** Operations of a tool for a view, which runs them by themselves. */
export function handed<Tool extends object, Name extends keyof Tool>(tool: Tool, ...names: Name[]) {
  const bound = names.map(name => [name, (tool[name] as () => unknown).bind(tool)]);
  return Object.fromEntries(bound) as Pick<Tool, Name>;
}

/**
 * Asks the service of a network. When it is run it opens a view, in which the user chooses what to draw
 * and begins the analysis.
 */
export abstract class AnalysisTool<Request extends BaseRouteInput, Answer> extends takes(
  HostedTool,
  'promptbox',
) {
  /** For each request, when it was sent last: what is begun twice is shown once. */
  private readonly sent = new WeakMap<Request, symbol>();
  /** What the user has drawn for requests. */
  private readonly drawn = new Set<Element>();
  /** What the last answer to a request has shown. */
  private readonly found = new WeakMap<Request, Element[]>();
  /** What the host lets the user draw before the view has chosen. */
  private readonly firstTemplate = this.templateElement;

  protected abstract readonly kind: Analysis;
  /** What the user reads when there is too little to ask, and when nothing was answered. */
  protected abstract readonly complaints: { incomplete: string; failed: string };
  protected abstract readonly request: Request;
  /** Makes a new request, and answers what the view gets of it. */
  protected abstract begin(): object;
  abstract showResult(answer: Answer | undefined, request?: Request): void;

  override onClick(arg?: unknown) {
    this.activeCommand('ClearNetwork');
    // What was chosen for the last request isn't chosen for this one. The view may choose at once.
    this.switch(this.firstTemplate);
    this.openInput(this.kind, {
      ...this.begin(),
      ...handed(this, 'switchDraw', 'analysis', 'clearBarrier', 'onDrawing'),
    });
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
    this.drawn.add(element);
    this.take(element.geometry!);
  }

  /** The map may have been cleared since: only what the user sees is asked for. */
  private dropCleared() {
    const lists = Object.values(this.request).filter(Array.isArray);
    for (const element of this.drawn) {
      if (this.layer.findIndex(element) >= 0) continue;
      for (const list of lists) removeItem(list, element.geometry);
      this.drawn.delete(element);
    }
  }

  /** Puts what was drawn into the request. */
  protected take(geometry: Geometry) {
    this.request.addBarrier(geometry);
  }

  override removeBarrier(geometry: Geometry) {
    this.request.removeBarrier(geometry);
  }

  async analysis() {
    const { request, kind, complaints } = this;
    this.dropCleared();
    request.normalize();
    if (!request.isValid()) {
      this.promptbox.notify(complaints.incomplete);
      return this.backToInput(kind);
    }
    this.leaveInput(kind);
    this.activeCommand('NoopTool');
    const sending = Symbol();
    this.sent.set(request, sending);
    const isAnswered = await withProgress(
      this,
      () => this.ask(kind, request),
      complaints.failed,
      answer => {
        if (this.sent.get(request) !== sending) return;
        if (this.found.has(request)) this.dropFound(request);
        this.found.set(request, []);
        this.showResult(answer as Answer, request);
      },
    );
    if (!isAnswered) this.backToInput(kind);
  }

  /** Shows a part of an answer, until the same request is answered anew. */
  protected addFound(element: Element, request: Request) {
    this.addElement(element);
    this.found.get(request)?.push(element);
  }

  /** A way that was barred since would stay beside the new one. */
  protected dropFound(request: Request) {
    for (const element of this.found.get(request)!) this.removeElement(element);
  }

  protected foundNothing() {
    this.promptbox.notify('无分析结果');
    this.backToInput(this.kind);
  }
}
