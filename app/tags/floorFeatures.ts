import { GQueryFilter, RestHttp } from 'orvo/classes';
import { bridge } from 'platform';
import { literal } from '../common/helpers/text.ts';
import { featureServiceToken } from '../common/settings.ts';

/**
 * Tells whether the GIS feature service has anything on a floor of the indoor map. Nothing is told when
 * the service can't be asked.
 */
export async function mapHasPntData(floorId: string, callback: (known: boolean) => void) {
  const entities = await featuresOf(floorId).catch(() => undefined);
  if (Array.isArray(entities)) callback(entities.length > 0);
}

async function featuresOf(floorId: string) {
  const text = await bridge.readFile('widget://script/new_gis/gisConfig/gisConfig.json');
  const { RestWFSService: service, wfsSource: layer } = JSON.parse(text ?? '');
  const filter = new GQueryFilter({ where: `floor_id = ${literal(floorId)}` });
  const http = new RestHttp({ token: `Bearer ${featureServiceToken}` });
  const address = `${service}/wfs/find?layerName=${layer}`;
  const answer = await http.post(address, 'json', JSON.stringify(filter), 'application/json');
  return (answer as { entities?: unknown } | null)?.entities;
}
