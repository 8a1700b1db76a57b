import type { DataOf, EndpointName, FieldsOf } from 'app/services';
import type { World } from '../data/world.ts';

export interface ServiceContext {
  world: World;
  file?: File;
}

/** What arrives is text, whatever it was when it was sent. */
type Texts<Fields> = { [Name in keyof Fields]: string };

export type Handlers = {
  [Name in EndpointName]: (fields: Texts<FieldsOf<Name>>, context: ServiceContext) => DataOf<Name>;
};
