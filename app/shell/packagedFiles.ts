import { bridge } from 'platform';
import { store } from '../common/session.ts';

const FOLDER = 'widget://script/new_gis/gisConfig/';

/** Puts the device icons and the map settings where the map pages look for them. */
export function keepPackagedFiles() {
  keep('deviceIcons', 'deviceIcons.json', file => file.deviceIcons.normal);
  keep('gisConfig', 'gisConfig.json', file => file);
}

async function keep(
  key: 'deviceIcons' | 'gisConfig',
  name: string,
  part: (file: { deviceIcons: { normal: unknown } }) => unknown,
) {
  const text = await bridge.readFile(FOLDER + name);
  try {
    store(key, JSON.stringify(part(JSON.parse(text ?? ''))));
  } catch {
    store(key, '');
  }
}
