import { optional, record } from '../../core/record';
import type { Pointer } from '../../map/i-map';
import type { Pattern, ScaleBar } from '../../render/patterns';
import { takes } from '../takes';
import { PageLayoutTool } from '../tool';
import { type PatternRequest, scaleOf } from './pattern-request';

/** Drags the patterns of a page layout; a double click opens the host's view of one. */
export class ThematicEditTool extends record(takes(PageLayoutTool, 'pageLayout', 'patternLayer'), {
  /** Pictures that the host's view offers for a north arrow. */
  northArrows: optional<unknown[]>(),
}) {
  /** The one that is dragged. */
  pattern?: Pattern;
  /** Where the drag has come to. */
  startPositon?: { x: number; y: number };
  /** Where the pattern was. */
  private origin?: { x: number; y: number };

  override onClick(arg?: unknown) {
    super.onClick(arg);
    this.setCursor('default');
  }

  override onMouseDown() {
    this.setCursor('move');
    this.pattern = this.pressed();
    if (this.pattern) this.origin = { x: this.pattern.x, y: this.pattern.y };
  }

  drags(): boolean {
    return !!this.pressed();
  }

  undoDrag() {
    if (!this.pattern) return;
    this.patternLayer.update(Object.assign(this.pattern, this.origin), false);
  }

  override onMouseMove(...[, , , , x, y]: Pointer) {
    const { pattern, startPositon: from } = this;
    if (!pattern) return;
    if (from) {
      pattern.x += x - from.x;
      pattern.y += y - from.y;
      this.patternLayer.update(pattern, false);
    }
    this.startPositon = { x, y };
  }

  override onMouseUp() {
    this.setCursor('default');
    this.pattern = undefined;
    this.startPositon = undefined;
  }

  override onDblclick() {
    const pattern = this.pressed();
    if (pattern) this.selectEdit(pattern);
  }

  /** The layer knows it wherever the pointer is. */
  private pressed() {
    return (this.patternLayer.hitTest() ?? undefined) as Pattern | undefined;
  }

  selectEdit(pattern: Pattern) {
    const request: PatternRequest = { pattern };
    if (pattern.getPatternType() === 'NorthArrow') request.northArrows = this.northArrows;
    // The map may have been zoomed since.
    if (pattern.getPatternType() === 'ScaleBar')
      (pattern as ScaleBar).scale = scaleOf(this.pageLayout);
    this.showEditView(request);
  }

  /** Hosts put their view here. */
  showEditView(_request: PatternRequest) {}
}
