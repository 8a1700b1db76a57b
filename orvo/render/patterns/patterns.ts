import DOMPurify from 'dompurify';
import { Guid } from '../../core/guid';
import { html, markup } from '../../core/html';
import { nonEmpty, optional, own, record } from '../../core/record';
import type { Legend, LegendItem } from '../legend';

/** What stands on a map sheet beside the map. */
export const PatternType = {
  Pattern: 'Pattern',
  TextLabel: 'TextLabel',
  PictureLabel: 'PictureLabel',
  LegendLabel: 'LegendLabel',
  NorthArrow: 'NorthArrow',
  ScaleBar: 'ScaleBar',
} as const;

export class TextStyle extends record({
  color: optional<string>(),
  fontFamily: optional<string>(),
  /** In pixels. */
  fontSize: optional<number>(),
  fontStyle: optional<string>(),
  fontWeight: optional<string | number>(),
}) {
  /** As CSS. A browser passes over what isn't given: its place is still marked. */
  toStyle(): string {
    const size = this.fontSize && `${this.fontSize}px`;
    const values = [this.fontFamily, size, this.fontStyle, this.fontWeight, this.color];
    const style = 'font-family:{0};font-size:{1};font-style:{2};font-weight:{3};color:{4};';
    // A value with a semicolon would begin a declaration of its own.
    return style.replace(/{(\d)}/g, (place, index) =>
      String(values[index] || place).replaceAll(';', ''),
    );
  }
}

/** No pattern shows without. */
const coordinate = { hold: (given: unknown) => given as number };

export class Pattern extends record({
  id: own(() => Guid.newGuid()),
  /** Where its middle lies on the map. */
  x: coordinate,
  y: coordinate,
  name: optional<string>(),
}) {
  /** The layer's overlay that shows it. */
  declare tag?: unknown;

  getPatternType(): string {
    return PatternType.Pattern;
  }

  toHtml(): string | undefined {
    return undefined;
  }
}

export class TextLabel extends record(Pattern, {
  text: optional<string>(),
  textStyle: optional<TextStyle>(),
}) {
  override getPatternType() {
    return PatternType.TextLabel;
  }

  override toHtml() {
    return html`<span style='${this.textStyle?.toStyle()}'>${this.text}</span>`.text;
  }
}

/** A picture by its address, in pixels. */
const picture = {
  source: optional<string>(),
  height: optional<number>(),
  width: optional<number>(),
  opacity: optional<number>(),
};

function pictureHtml({ source, width, height, opacity }: PictureLabel | NorthArrow) {
  const style = opacity === undefined ? '' : html` style='opacity:${opacity}'`;
  return html`<img src='${source}' draggable='false' width='${width}' height='${height}'${style}>`
    .text;
}

export class PictureLabel extends record(Pattern, picture) {
  override getPatternType(): string {
    return PatternType.PictureLabel;
  }

  override toHtml(): string {
    return pictureHtml(this);
  }
}

export class NorthArrow extends record(Pattern, picture) {
  override getPatternType() {
    return PatternType.NorthArrow;
  }

  override toHtml() {
    return pictureHtml(this);
  }
}

export class ScaleBar extends record(Pattern, {
  scale: optional<string | number>(),
  unit: optional<string>(),
  height: optional<number>(),
  width: optional<number>(),
  background: optional<string>(),
}) {
  override getPatternType() {
    return PatternType.ScaleBar;
  }

  override toHtml() {
    const { width, height, background, scale, unit } = this;
    return html`<div style='height:30px;line-height:30px;text-align: center;width: ${width}px;height: ${height}px;background: ${background}'>${scale} ${unit}</div>`
      .text;
  }
}

/** A legend as a table, its items side by side in columns. */
export class LegendLabel extends record(Pattern, {
  column: nonEmpty(1),
  height: optional<number>(),
  width: optional<number>(),
  contentStyle: optional<TextStyle>(),
  titleStyle: optional<TextStyle>(),
  legend: optional<Legend>(),
}) {
  override getPatternType() {
    return PatternType.LegendLabel;
  }

  override toHtml() {
    const items = this.legend?.items ?? [];
    // Who edits the label may have emptied the field.
    if (items.length) this.column = Math.max(1, Math.min(this.column, items.length));
    const rows = Array.from({ length: Math.floor(items.length / this.column) + 1 }, (_, row) =>
      items.slice(row * this.column, (row + 1) * this.column),
    );
    const content = this.contentStyle?.toStyle();
    const cells = (item: LegendItem) =>
      html`<td>${pictureOf(item)}</td><td><div class = "item" style="${content}">${item.content}</div></td>`;
    return html`<table style="width: ${this.width}px;height: ${this.height}px"><caption style="text-align: center"><div class="caption" style="${this.titleStyle?.toStyle()}">${this.legend?.name}</div></caption><tbody>${rows.map(row => html`<tr>${row.map(cells)}</tr>`)}</tbody></table>`
      .text;
  }
}

/** Renderers have the address of a picture, or a colour, in place of a page element. */
function pictureOf({ svg, image, height, color }: LegendItem) {
  // It may come from a service: it shows, but runs nothing.
  if (svg) return markup(DOMPurify.sanitize(svg.innerHTML));
  const size = height === undefined ? '' : html` height="${height}"`;
  if (typeof image === 'string') return html`<img src="${image}"${size}>`;
  if (!color) return '';
  const fill = typeof color === 'string' ? color : color.toHexExcludeAlpha();
  return html`<svg width="20" height="20"><rect width="20" height="20" fill="${fill}"/></svg>`;
}
