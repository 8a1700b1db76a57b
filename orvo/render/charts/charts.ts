/*
 * Turns the values of a feature's fields into descriptions that ECharts can draw as bars, a line
 * or a pie, along with the entries of the legend. A shared base class reads the values and settles
 * the colours, and each chart builds its own series from them in getOption. The inherited toHtml
 * calls that method, hands the data to the library and keeps the legend. An undefined result means
 * that no chart is drawn for the feature.
 */
import { valueUnder } from '../../features/row';
import type { RenderedFeature } from '../feature-renderer';
import { defaultColors } from './default-colors';
import {
  type ChartField,
  type ChartStyle,
  type Drawing,
  type LegendEntry,
  StatChart,
} from './stat-chart';

/** Of items for which a list of colours is too short. */
const BLACK = '#000';

/** What the charting library takes as it is. */
interface CommonOptions {
  color?: string[];
  tooltip?: object;
  grid?: object;
  name?: string;
}

interface ChartOptions<Options> {
  fields?: ChartField[];
  options?: Options;
  style?: ChartStyle;
  /**
   * When it is left out, the base class makes an element from the style.
   */
  canvas?: HTMLElement;
}

interface Item {
  name: string;
  value: unknown;
}

/** A chart with an item for each field. */
abstract class FieldsChart<Options extends CommonOptions> extends StatChart {
  fields: ChartField[];
  style?: ChartStyle;
  options: Options;

  /**
   * The preset counts only when no options are given at all; the two aren't merged. A pie with
   * just a radius thus has no type and is drawn whole, not as a doughnut.
   */
  constructor(options: ChartOptions<Options> = {}, preset: CommonOptions = {}) {
    super(options);
    this.fields = options.fields ?? [];
    this.style = options.style;
    this.options = options.options ?? (preset as Options);
  }

  /**
   * Builds the same kind of chart through its own constructor, so subclasses must accept one
   * options object. The canvas is left out, which gives the copy an element of its own; fields,
   * options and style are shared with the source.
   */
  override copy(): this {
    const { fields, options, style } = this;
    return Reflect.construct(this.constructor, [{ fields, options, style }]);
  }

  protected itemsOf(feature: RenderedFeature): Item[] {
    return this.fields.map(({ name, alias }) => ({
      name: alias,
      value: valueUnder(feature, name),
    }));
  }

  /** @param uncolored the entry of an item without a list of colours */
  protected legendOf(uncolored: (alias: string) => LegendEntry): LegendEntry[] {
    // Without a colour setting the chart decides how an entry looks, and a setting that is no list
    // gives an empty legend. A list is matched by place, so a third field with two colours is
    // black.
    const { color } = this.options;
    if (color === undefined) return this.fields.map(({ alias }) => uncolored(alias));
    if (!Array.isArray(color)) return [];
    return this.fields.map(({ alias }, place) => ({ name: alias, color: color[place] ?? BLACK }));
  }

  /** Colours the items one by one. */
  protected get itemColor() {
    // The library calls the function with the index of an item. Without a list the result is
    // undefined, and each chart falls back in its own way.
    const { color } = this.options;
    return Array.isArray(color)
      ? ({ dataIndex }: { dataIndex: number }) => color[dataIndex] ?? BLACK
      : undefined;
  }
}

/**
 * Zero, null, missing values and text that is no number all count as nothing, and so does an empty
 * list of fields. A negative value is something to see.
 */
const isEmpty = (items: Item[]) => items.every(({ value }) => !Number(value));

interface BarOptions extends CommonOptions {
  itemStyle?: Partial<
    Record<'barBorderColor' | 'barBorderRadius' | 'barBorderWidth' | 'label', unknown>
  >;
  barCategoryGap?: string | number;
  barMinHeight?: number;
  barMaxWidth?: number | string;
  barWidth?: number | string;
}

export class BarChart extends FieldsChart<BarOptions> {
  constructor(options?: ChartOptions<BarOptions>) {
    super(options, { color: defaultColors });
  }

  override getOption(feature: RenderedFeature) {
    // A grid in the options replaces this default as a whole, so the 1% at the top is then gone.
    const { tooltip = {}, grid = { top: '1%' }, name = '', itemStyle = {} } = this.options;
    const { barBorderColor, barBorderRadius, barBorderWidth, label } = itemStyle;
    const { barCategoryGap, barMinHeight, barMaxWidth, barWidth } = this.options;
    const normal = {
      color: this.itemColor,
      ...{ barBorderColor, barBorderRadius, barBorderWidth, label },
    };
    // Colouring by data gives each bar its own colour from the palette when there is no list;
    // otherwise the whole series would share one.
    const series = {
      type: 'bar',
      name,
      data: this.itemsOf(feature),
      colorBy: 'data',
      itemStyle: { normal },
      ...{ barCategoryGap, barMinHeight, barMaxWidth, barWidth },
    };
    return {
      data: {
        tooltip,
        grid,
        xAxis: { show: false, data: [] },
        yAxis: { show: false, type: 'value' },
        series: [series],
      },
      legend: this.legendOf(alias => alias),
    };
  }
}

interface LineOptions extends CommonOptions {
  xAxis?: object;
  yAxis?: object;
}

/**
 * For the line itself, and for its dots and legend entries when no colours are set.
 */
const GREEN = '#00FF00';

export class LineChart extends FieldsChart<LineOptions> {
  constructor(options?: ChartOptions<LineOptions>) {
    super(options, { color: defaultColors });
  }

  override getOption(feature: RenderedFeature): Drawing | undefined {
    const data = this.itemsOf(feature);
    if (isEmpty(data)) return undefined;
    const legend = this.legendOf(name => ({ name, color: GREEN }));
    const { tooltip = {}, grid = { top: '1%' }, name = '' } = this.options;
    // The axis labels are taken from the legend, whose entries may be bare names or carry a
    // colour.
    const names = legend.map(entry => (typeof entry === 'string' ? entry : entry.name));
    const series = {
      name,
      type: 'line',
      data,
      symbol: 'circle',
      symbolSize: 5,
      itemStyle: { normal: { color: this.itemColor ?? GREEN, lineStyle: { color: GREEN } } },
    };
    // Without a gap the first and last dots sit on the edges of the grid. Interval 0 keeps the
    // library from skipping labels, and upright text lets them stand close together.
    const xAxis = { data: names, boundaryGap: false, axisLabel: { interval: 0, rotate: -90 } };
    return {
      data: {
        tooltip,
        grid,
        xAxis: this.options.xAxis ?? xAxis,
        yAxis: this.options.yAxis ?? { show: false, type: 'value' },
        series: [series],
      },
      legend,
    };
  }
}

interface PieOptions extends CommonOptions {
  /** 1: a doughnut with the total in its middle; else a whole pie. */
  type?: number;
  radius?: string | number | (string | number)[];
  labelStyle?: object;
}

const DOUGHNUT = 1;

export class PieChart extends FieldsChart<PieOptions> {
  constructor(options?: ChartOptions<PieOptions>) {
    // The preset holds no colours, so a pie without options is coloured from the library's
    // palette.
    super(options, { type: DOUGHNUT } as CommonOptions);
  }

  override getOption(feature: RenderedFeature & { extend?: Pick<PieOptions, 'radius'> }) {
    const data = this.itemsOf(feature);
    if (isEmpty(data)) return undefined;
    const { tooltip = {}, grid, name, type, labelStyle } = this.options;
    // A feature's extend object hides the chart's radius even when it has none itself; the default
    // of the kind then applies.
    const { radius } = feature.extend ?? this.options;
    const color = this.itemColor;
    const total = totalOf(data.map(({ value }) => Number(value) || 0));
    const kind =
      type === DOUGHNUT
        ? {
            radius: radius ?? ['50%', '70%'],
            avoidLabelOverlap: false,
            label: {
              normal: {
                show: true,
                position: 'center',
                // Ignores the slice it is called for: every label shows the same total in the same
                // place.
                formatter: () => `${total}`,
                textStyle: labelStyle,
              },
            },
          }
        : { radius: radius ?? '80%', label: { normal: { show: false } } };
    const series = {
      name,
      type: 'pie',
      ...kind,
      data,
      ...(color && { itemStyle: { normal: { color } } }),
    };
    return { data: { tooltip, grid, series: [series] }, legend: this.legendOf(alias => alias) };
  }
}

/** The sum as on paper: 0.1 and 0.2 are 0.3. */
const totalOf = (values: number[]) =>
  values.reduce((sum, value) => {
    // Adds whole numbers to avoid binary fractions. For 1.5 and 0.25 the scale is 100, and (150 +
    // 25) / 100 gives 1.75.
    const scale = 10 ** Math.max(decimals(sum), decimals(value));
    return (Math.round(sum * scale) + Math.round(value * scale)) / scale;
  }, 0);

/**
 * Counts the digits after the point in the number's text: 3 for 12.345, 0 for 7.
 */
const decimals = (value: number) => `${value}`.split('.')[1]?.length ?? 0;
