import { list, optional, record } from '../../core/record';
import type { BaseSymbol } from '../../symbols/symbol';

/** An entry of the server's catalogue of drawing descriptions. */
export class CatalogDescriptor extends record({
  id: optional<string | number>(),
  name: optional<string>(),
  state: optional<unknown>(),
  type: optional<unknown>(),
}) {}

/** How the features of a layer are drawn. Styles are names of the symbol table. */
export class RenderDescriptor extends record(CatalogDescriptor, {
  descriptor: optional<unknown>(),
  $type: 'RenderDescriptor',
}) {}

export class SimpleRenderDescriptor extends record(RenderDescriptor, {
  styleName: optional<string>(),
  $type: 'SimpleRenderDescriptor',
}) {}

export class UniqueStyle extends record({
  uniqueValue: optional<unknown>(),
  styleName: optional<string>(),
  $type: 'UniqueStyle',
}) {}

/** A style for each value of a field. */
export class UniqueRenderDescriptor extends record(RenderDescriptor, {
  defaultStyleName: optional<string>(),
  uniqueStyles: list<UniqueStyle>,
  $type: 'UniqueRenderDescriptor',
}) {}

export class Classification extends record({
  startValue: optional<number>(),
  endValue: optional<number>(),
  styleName: optional<string>(),
  $type: 'Classification',
}) {}

/** A style for each range of a field's values. */
export class ClassifyRenderDescriptor extends record(RenderDescriptor, {
  defaultStyleName: optional<string>(),
  classifyStyles: list<Classification>,
  $type: 'ClassifyRenderDescriptor',
}) {}

export class StyleDescriptor extends record(CatalogDescriptor, { $type: 'StyleDescriptor' }) {}

export class GEntityStyleDescriptor extends record(StyleDescriptor, {
  symbol: optional<BaseSymbol>(),
  $type: 'GEntityStyleDescriptor',
}) {}

export class MapStyleDescriptor extends record(StyleDescriptor, {
  content: optional<unknown>(),
  $type: 'MapStyleDescriptor',
}) {}

export class StyleSummary extends record({
  styleName: optional<string>(),
  kind: optional<unknown>(),
  $type: 'StyleSummary',
}) {}
