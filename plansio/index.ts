import './wiring.ts';
import { RegisterName } from './frame/registry.ts';
import { Plansio } from './names.ts';

// A page that loads the library again starts from these fresh objects.
RegisterName('Plansio', Plansio);

export { Plansio, RegisterName };
