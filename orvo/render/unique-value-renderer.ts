import { list, optional, own, record } from '../core/record';
import { valueUnder } from '../features/row';
import type { BaseSymbol } from '../symbols/symbol';
import { FeatureRenderer, type RenderedFeature } from './feature-renderer';
import { LabelledSymbols } from './labels';
import { Legend } from './legend';
import { itemWithPicture } from './legend-items';

export class UniqueValueInfo extends record({
  value: optional<unknown>(),
  symbol: optional<BaseSymbol>(),
}) {}

/** Of the same type and value; dates by their time. */
const equal = (one: unknown, other: unknown) =>
  one === other || (one instanceof Date && other instanceof Date && +one === +other);

/** A symbol for each value of a field. Values without one aren't drawn. */
export class UniqueValueRenderer extends record(FeatureRenderer, {
  symbol: optional<BaseSymbol>(),
  showLabel: false,
  labelField: optional<string>(),
  fieldName: optional<string>(),
  infos: own(list<UniqueValueInfo>),
}) {
  private readonly labelled = new LabelledSymbols();

  override canRender() {
    return true;
  }

  /** The first symbol for a value stays. */
  addValue(info: UniqueValueInfo) {
    if (!this.infos.some(({ value }) => equal(value, info.value))) this.infos.push(info);
  }

  override render(feature: RenderedFeature) {
    const value = valueUnder(feature, this.fieldName ?? '');
    const symbol = this.infos.length
      ? this.infos.find(info => equal(info.value, value))?.symbol
      : this.symbol;
    if (!this.showLabel) return symbol;
    return this.labelled.label(symbol, feature, this.labelField, value);
  }

  override createLegend(width?: number, height?: number) {
    const legend = new Legend();
    for (const { value, symbol } of this.legendInfos) {
      legend.add(itemWithPicture(value, symbol, width, height));
    }
    return legend;
  }

  /** Without values, the field has the symbol of all. */
  protected get legendInfos(): UniqueValueInfo[] {
    const { infos, fieldName: value, symbol } = this;
    return infos.length ? infos : [{ value, symbol }];
  }
}
