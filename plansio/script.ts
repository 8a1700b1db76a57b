// The library as one script. It exports nothing: pages use the globals that loading it leaves.
import { DBService, Plansio } from './index.ts';

// A page that loads the library again starts from these fresh objects.
Object.assign(globalThis, { Plansio, DBService });
