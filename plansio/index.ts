import './wiring.ts';
import { RegisterName } from './frame/registry.ts';
import { Plansio } from './names.ts';
import { configureIndoorMap, DBService } from './service/db-service.ts';
import { GeoWKTHelper } from './text/geo-wkt-helper.ts';

// A page that loads the library again starts from these fresh objects.
RegisterName('Plansio', Plansio);
RegisterName('DBService', DBService);

export { configureIndoorMap, DBService, GeoWKTHelper, Plansio, RegisterName };
