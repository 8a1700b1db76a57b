import { optional, record } from '../../core/record';
import type { Pointer } from '../../map/i-map';
import {
  LegendLabel,
  NorthArrow,
  PictureLabel,
  ScaleBar,
  TextLabel,
  TextStyle,
} from '../../render/patterns';
import { takes } from '../takes';
import { PageLayoutTool } from '../tool';
import { type PatternRequest, scaleOf } from './pattern-request';

interface Place {
  x: number;
  y: number;
}

const textStyle = (fontSize: number) =>
  new TextStyle({
    color: '#000000',
    fontFamily: '宋体',
    fontSize,
    fontStyle: 'normal',
    fontWeight: 'normal',
  });

const named = (word: string, place: Place) => ({ ...place, name: `${word}_${Date.now()}` });

/** What each kind of pattern begins as. */
const beginnings: Record<string, (at: Place, tool: ThematicAddTool) => PatternRequest> = {
  TextLabel: at => ({
    pattern: new TextLabel({ ...named('文本', at), text: 'Text', textStyle: textStyle(12) }),
  }),

  PictureLabel: at => ({
    pattern: new PictureLabel({
      ...named('图片', at),
      ...{ source: '', width: 320, height: 180, opacity: 1 },
    }),
  }),

  LegendLabel: at => ({
    pattern: new LegendLabel({
      ...named('图例', at),
      ...{ column: 2, width: 300, height: 30 },
      titleStyle: textStyle(16),
      contentStyle: textStyle(12),
    }),
    legendLayers: [{ layerId: 'plotLayer', layerAlias: '标绘图层' }],
  }),

  NorthArrow: (at, { northArrows }) => ({
    pattern: new NorthArrow({ ...named('指北针', at), width: 60, height: 60, opacity: 1 }),
    northArrows,
  }),

  ScaleBar: (at, { pageLayout }) => ({
    pattern: new ScaleBar({
      ...named('比例尺', at),
      ...{ scale: scaleOf(pageLayout), unit: '米' },
      ...{ background: '#99CC33', width: 200, height: 30 },
    }),
  }),
};

/**
 * Makes a pattern where the user presses the page layout, and hands it to the host's view, which puts
 * it on the sheet.
 */
export class ThematicAddTool extends record(takes(PageLayoutTool, 'pageLayout'), {
  /** Pictures that the host's view offers for a north arrow. */
  northArrows: optional<unknown[]>(),
  /** The command that takes over. */
  editActiveName: 'ThematicEditTool',
}) {
  private kind = '';

  /** @param kind of pattern to make */
  override onClick(kind: string) {
    super.onClick(kind);
    this.setCursor('crosshair');
    this.kind = kind;
  }

  override onMouseDown(...[, , , , x, y]: Pointer) {
    const request = beginnings[this.kind]?.({ x, y }, this) ?? {};
    this.activeCommand(this.editActiveName);
    this.showAddView(request);
  }

  drags(): boolean {
    return false;
  }

  /** Hosts put their view here. */
  showAddView(_request: PatternRequest) {}
}
