import { valueUnder } from '../features/row';
import { Color } from '../symbols/color';
import { SimpleFillSymbol } from '../symbols/fills';
import type { BaseSymbol } from '../symbols/symbol';
import { FeatureRenderer, type RenderedFeature } from './feature-renderer';
import { LabelledSymbols } from './labels';
import { Legend, LegendItem } from './legend';
import { itemWithPicture } from './legend-items';

export interface ClassBreak {
  startValue: number;
  endValue: number;
  symbol?: BaseSymbol;
}

/** A class of the graded form: values up to and with `value`. */
interface Grade {
  value: number;
  color: string | undefined;
  content: string;
}

interface Ramp {
  createRamp(): string[];
}

export interface ClassBreaksOptions {
  fieldName?: string;
  /** Number of classes of equal width; without it, the classes are those of the list. */
  grade?: number;
  colorRamp?: Ramp;
  minDataValue?: number;
  maxDataValue?: number;
  /** For values outside the list's classes. */
  symbol?: BaseSymbol;
  /** Services know it by this name. */
  classfications?: ClassBreak[];
  showLabel?: boolean;
  labelField?: string;
}

const SEE_THROUGH = 155;

/** A symbol for each range of a field's values, from a list or graded along a ramp of colours. */
export class ClassBreaksRenderer extends FeatureRenderer {
  fieldName?: string;
  colorRamp?: Ramp;
  grade?: number;
  minDataValue?: number;
  maxDataValue?: number;
  symbol?: BaseSymbol;
  classfications?: ClassBreak[];
  showLabel?: boolean;
  labelField?: string;
  private readonly grades: Grade[] = [];
  private readonly cachedSymbols = new Map<Grade, BaseSymbol>();
  private readonly labelled = new LabelledSymbols();

  constructor(options: ClassBreaksOptions = {}) {
    super(options);
    this.fieldName = options.fieldName;
    if (options.grade) {
      const { colorRamp, grade, minDataValue = 0, maxDataValue = 0 } = options;
      Object.assign(this, { colorRamp, grade, minDataValue, maxDataValue });
      this.grades = ClassBreaksRenderer.autoGrade(minDataValue, maxDataValue, grade, colorRamp);
    } else {
      this.symbol = options.symbol;
      this.classfications = options.classfications ?? [];
      this.showLabel = options.showLabel ?? false;
      this.labelField = options.labelField;
    }
  }

  /** Classes are as wide as a whole number, but in a range that is smaller than their number. */
  static autoGrade(least: number, most: number, count: number, colorRamp?: Ramp): Grade[] {
    const colors = colorRamp?.createRamp() ?? [];
    const width = (most - least) / count;
    const step = width < 1 ? width : Math.floor(width);
    const bound = (place: number) =>
      place === count ? most : Number((least + place * step).toPrecision(12));
    return Array.from({ length: count }, (_, place) => ({
      value: bound(place + 1),
      color: colors[place],
      content: `${bound(place)}-${bound(place + 1)}`,
    }));
  }

  override canRender() {
    return true;
  }

  override render(feature: RenderedFeature) {
    const value = valueUnder(feature, this.fieldName ?? '');
    const number = Number(value ?? 0);
    if (this.grade) return this.gradeSymbol(number);
    const found = this.classfications?.find(
      ({ startValue, endValue }) => startValue <= number && number <= endValue,
    );
    const symbol = found ? found.symbol : this.symbol;
    if (!this.showLabel) return symbol;
    return this.labelled.label(symbol, feature, this.labelField, value);
  }

  /** What lies outside the range belongs to the class next to it, what is no number to none. */
  private gradeSymbol(value: number): BaseSymbol | undefined {
    if (Number.isNaN(value)) return undefined;
    const grade = this.grades.find(each => value <= each.value) ?? this.grades.at(-1);
    if (!grade) return undefined;
    let symbol = this.cachedSymbols.get(grade);
    if (!symbol) {
      const color = Object.assign(Color.fromHex(grade.color), { a: SEE_THROUGH });
      symbol = new SimpleFillSymbol({ borderColor: color, fillColor: color });
      this.cachedSymbols.set(grade, symbol);
    }
    return symbol;
  }

  override createLegend(width?: number, height?: number) {
    const legend = new Legend();
    for (const { color, content } of this.grades) {
      // Without the digits of its alpha.
      legend.add(new LegendItem({ color: `#${color?.slice(-6)}`, content }));
    }
    for (const { startValue, endValue, symbol } of this.classfications ?? []) {
      legend.add(itemWithPicture(`${startValue}_${endValue}`, symbol, width, height));
    }
    return legend;
  }
}
