import { addOperations } from '../../core/add-operations';
import { SdkObject } from '../../core/sdk-object';

type Accessors<Fields> = {
  [Name in keyof Fields & string as `get${Capitalize<Name>}`]: () => Fields[Name];
} & {
  [Name in keyof Fields & string as `set${Capitalize<Name>}`]: (value: Fields[Name]) => void;
};

/**
 * The base of operations on fields that hosts also reach by name: `getStops` and `setStops`. The
 * fields themselves come with the record that takes the operations over.
 */
/* @__NO_SIDE_EFFECTS__ */
export function accessorsOf<Fields>(...names: (keyof Fields & string)[]) {
  class Accessed extends SdkObject {}
  for (const name of names) {
    const capitalized = name[0].toUpperCase() + name.slice(1);
    addOperations(Accessed, {
      [`get${capitalized}`](this: Fields) {
        return this[name];
      },
      [`set${capitalized}`](this: Fields, value: Fields[typeof name]) {
        this[name] = value;
      },
    });
  }
  return Accessed as unknown as new (
    options?: object,
  ) => Fields & Accessors<Fields>;
}
