import type { Attribute } from '../elements/attribute';
import { AttributeSet } from '../elements/attribute-set';
import type { ElementBase } from '../elements/element-base';
import { elementsOn } from '../elements/elements-on';
import { isPlot } from '../elements/kinds';
import type { PlotElement } from '../elements/plot-element';
import {
  ElementStatistics,
  GroupStatisticsInput,
  KindGroup,
  KindStatisticsInput,
  KindStatisticsItem,
  StatisticsField,
  StatisticsItem,
} from '../elements/statistics';
import type { DrawnFeature } from './drawing/drawn-feature';
import { ElementLayer } from './element-layer';

/** An entry of the dictionary that attributes belong to. */
interface DictionaryEntry {
  code?: string | number;
  alias?: string;
  items?: { name?: string; alias?: string; code?: string | number }[];
}

/** A type of plot symbols, with the kinds of elements that belong to it. */
interface PlotType {
  type: string;
  dic: string[];
}

/** A kind of elements with its numbers; the host ticks those that it wants to see summed up. */
interface KindRecord {
  kind?: string;
  attributeSet: AttributeSet;
}

/** What the host knows of plot symbols and their attributes. */
export interface PlotAttributes {
  dics: DictionaryEntry[];
  PlotType: PlotType[];
  /** The kinds of elements that are counted. */
  dic: string[];
}

/** Draws plot symbols. Each of their members stands for the whole wherever one is asked for. */
export class CanvasLayer extends ElementLayer {
  declare elements: PlotElement[];

  override add(element?: ElementBase | null) {
    if (isPlot(element)) super.add(element);
  }

  /** A member has its symbol's place. */
  override findIndex(item: object): number {
    return super.findIndex(this.entryOf(item as ElementBase));
  }

  override remove(item: ElementBase) {
    super.remove(this.entryOf(item));
  }

  /** Also takes a newer version of an element: the identifiers tell. */
  override update(element: ElementBase, symbolOnly?: boolean) {
    (symbolOnly ? this.updateSymbol : this.updateElement).update(element);
  }

  isExist(item?: object | null): boolean {
    return !!this.lookup(item);
  }

  override lookup(item?: object | null): DrawnFeature | null {
    if (!item) return null;
    const feature = super.lookup(item);
    const { id } = item as ElementBase;
    if (feature || !id) return feature;
    return this.source.getFeatures().find(({ Element }) => Element?.id === id) ?? null;
  }

  /** The dictionary entries that attributes of the elements belong to. */
  getAttributeList({ dics }: PlotAttributes): DictionaryEntry[] {
    const attributes = elementsOn(this).flatMap(({ attributeSet }) => attributeSet.attributes);
    const found = attributes.flatMap(({ dic }) => dics.filter(({ code }) => isAlike(code, dic)));
    return firstOfEach(found, ({ code }) => code);
  }

  /** The types that elements belong to. */
  getPlotTypeList({ PlotType: types }: PlotAttributes): PlotType[] {
    const found = elementsOn(this).flatMap(({ kind }) =>
      types.filter(({ dic }) => dic.includes(kind!)),
    );
    return firstOfEach(found, ({ type }) => type);
  }

  /** For each kind of elements the attributes that hold numbers of their own. */
  getPlotTypeDic({ dic }: PlotAttributes): KindRecord[] {
    const counted = elementsOn(this).filter(({ kind }) => dic.includes(kind!));
    return firstOfEach(counted, ({ kind }) => kind).map(({ kind, attributeSet }) => {
      const numbers = new AttributeSet();
      numbers.attributes = attributeSet.attributes.filter(holdsNumber);
      return { kind, attributeSet: numbers };
    });
  }

  /**
   * A table of what a dictionary entry is about.
   * @param ways sum of codes of `StatisticsWay`
   */
  attributeStatics({ code, alias, items = [] }: DictionaryEntry, ways: number) {
    const input = new GroupStatisticsInput({ ways, code, broweName: alias });
    for (const item of items) {
      const field = new StatisticsField({ name: item.name, alias: item.alias, type: item.code });
      input.add(new StatisticsItem({ field, value: code }));
    }
    return new ElementStatistics({ elementLayer: this }).stat(input);
  }

  /** A table of the ticked attributes of some kinds, as `getPlotTypeDic` gives them. */
  typeStatics(known: PlotAttributes, kinds: KindRecord[], { type }: PlotType, ways: number) {
    if (!ways || !kinds.length) return undefined;
    const input = new KindStatisticsInput({ ways, group: type, broweName: type });
    for (const { kind, attributeSet } of kinds) {
      const ticked = attributeSet.attributes.filter(isTicked);
      if (!ticked.length) continue;
      const row =
        input.kindItems.find(item => item.kind === kind) ?? new KindStatisticsItem({ kind });
      if (!input.contains(row)) input.add(row);
      for (const { name, alias, value } of ticked) {
        row.add(
          new StatisticsItem({
            field: new StatisticsField({ name, alias }),
            value: value as number,
          }),
        );
      }
    }
    const kindGroup = new KindGroup();
    for (const entry of known.PlotType) kindGroup.add(entry);
    return new ElementStatistics({ kindGroup, elementLayer: this }).stat(input);
  }
}

const holdsNumber = ({ type, ref }: Attribute) => /int|double/.test(type ?? '') && isAlike(ref, '');

const isTicked = (attribute: Attribute & { checkbox?: unknown }) => isAlike(attribute.checkbox, 1);

/** Numbers and the texts that spell them are the same. */
// biome-ignore lint/suspicious/noDoubleEquals: see above
const isAlike = (one: unknown, other: unknown) => one == other;

function firstOfEach<T>(list: T[], key: (member: T) => unknown): T[] {
  const firsts = new Map<unknown, T>();
  for (const member of list) if (!firsts.has(key(member))) firsts.set(key(member), member);
  return [...firsts.values()];
}
