/*
 * Changes what the legends of three renderers and the drawing of one chart hand over, and leaves
 * the rest to the parent classes. The legends are built from the parents' own entries, so a change
 * to legendInfos, legendText or legendEntries shows here as well.
 */
import type { SimpleFillSymbol } from '../symbols/fills';
import type { BaseSymbol } from '../symbols/symbol';
import * as newer from '.';
import type { RenderedFeature } from './feature-renderer';
import { Legend, LegendItem } from './legend';
import { withoutName } from './legend-items';

/*
 * In the older build, legends have colours in place of pictures.
 */

function legendOf(items: { content?: unknown; color?: unknown }[]): Legend {
  const legend = new Legend();
  for (const item of items) legend.add(new LegendItem(item as object));
  return legend;
}

/**
 * Looks inside a symbol with a name first; one without a fill colour gives undefined, and its item
 * has no colour.
 */
const fillColorOf = (symbol?: BaseSymbol) =>
  (withoutName(symbol) as SimpleFillSymbol | undefined)?.fillColor;

export class UniqueValueRenderer extends newer.UniqueValueRenderer {
  /** Its colours are `Color`s, all others' are texts. */
  override createLegend() {
    return legendOf(
      this.legendInfos.map(({ value, symbol }) => ({ content: value, color: fillColorOf(symbol) })),
    );
  }
}

export class DotDensityRenderer extends newer.DotDensityRenderer {
  override createLegend() {
    const color = fillColorOf(this.symbol)?.toHexExcludeAlpha();
    return legendOf([{ content: this.legendText, color }]);
  }
}

export class ChartRenderer extends newer.ChartRenderer {
  override createLegend() {
    return legendOf(this.legendEntries.map(({ name, color }) => ({ content: name, color })));
  }
}

/** Names only its ends. */
export class LineChart extends newer.LineChart {
  /** Hosts find no colours in its options but their own. */
  constructor(options: ConstructorParameters<typeof newer.LineChart>[0] = {}) {
    // The spread has to come first, or an undefined options in it would replace the empty object.
    super({ ...options, options: options.options ?? {} });
  }

  override getOption(feature: RenderedFeature) {
    const drawing = super.getOption(feature);
    if (!drawing) return undefined;
    // Keeps the first series alone, and of that only these three fields.
    const [{ name, type, data }] = drawing.data.series as [Record<string, unknown>];
    // Aliases Jan, Feb and Mar give "Jan - Mar"; a single field stands at both ends.
    const [first, last] = [this.fields[0], this.fields.at(-1)];
    return {
      data: { ...drawing.data, series: [{ name, type, data }] },
      legend: [`${first?.alias} - ${last?.alias}`],
    };
  }
}
