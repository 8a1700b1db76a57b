/*
 * Turns the description of a layer into a renderer that is ready to draw. The part of `$type`
 * before the first comma picks the kind, and the style names in the description are looked up in
 * the symbol table on the spot. The table therefore has to be set and filled before `createRender`
 * is called. Without a table the renderer is still made, but its symbols are undefined.
 */
import { optional, record } from '../core/record';
import type { SymbolTable } from '../symbols/library/symbol-table';
import type {
  ClassifyRenderDescriptor,
  SimpleRenderDescriptor,
  UniqueRenderDescriptor,
} from '../web/catalogue/descriptors';
import { ClassBreaksRenderer } from './class-breaks-renderer';
import type { FeatureRenderer } from './feature-renderer';
import { SimpleRenderer } from './simple-renderer';
import { UniqueValueInfo, UniqueValueRenderer } from './unique-value-renderer';

type Described = { $type?: string };

/** Makes renderers of what the catalogue says of a layer, with the symbols of a library. */
export class RenderCreator extends record({ symbolTable: optional<SymbolTable>() }) {
  createRender(descriptor: Described, fieldName?: string): FeatureRenderer | undefined {
    const symbol = (style?: string) => this.symbolTable?.find(style ?? '');
    // `SimpleRenderDescriptor , x` is cut at the comma and trimmed. A kind that no case names, or
    // a missing `$type`, leaves the switch and gives undefined.
    switch (descriptor.$type?.split(',')[0]?.trim()) {
      case 'SimpleRenderDescriptor': {
        const { styleName } = descriptor as SimpleRenderDescriptor;
        return new SimpleRenderer({ symbol: symbol(styleName) });
      }
      case 'UniqueRenderDescriptor': {
        const { defaultStyleName, uniqueStyles } = descriptor as UniqueRenderDescriptor;
        const renderer = new UniqueValueRenderer({ symbol: symbol(defaultStyleName), fieldName });
        // The order counts: `addValue` keeps the first symbol for a value, so a later style for
        // the same value is dropped.
        for (const { uniqueValue: value, styleName } of uniqueStyles) {
          renderer.addValue(new UniqueValueInfo({ value, symbol: symbol(styleName) }));
        }
        return renderer;
      }
      case 'ClassifyRenderDescriptor': {
        const { defaultStyleName, classifyStyles } = descriptor as ClassifyRenderDescriptor;
        const classfications = classifyStyles.map(
          ({ startValue = 0, endValue = 0, styleName }) => ({
            startValue,
            endValue,
            symbol: symbol(styleName),
          }),
        );
        return new ClassBreaksRenderer({
          symbol: symbol(defaultStyleName),
          fieldName,
          classfications,
        });
      }
    }
  }
}
