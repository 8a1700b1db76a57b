import type { BaseSymbol } from '../../symbols/symbol';
import { Device, DevicePosition, IDeviceProvider } from './device';
import { page } from './markers';

type Spot = [x: number, y: number];

/** Each spot in metres and in degrees; the map decides which of them counts. */
const devices: [online: boolean, metres: Spot, degrees: Spot][] = [
  [true, [-7313977.3751, 1111167.7549], [-65.7, 9.93]],
  [false, [-7308679.3335, 1116859.6388], [-65.66, 9.98]],
  [true, [-7319495.173, 1106273.1104], [-65.75, 9.89]],
  [true, [-7403996.3078, 1141663.4545], [-66.51, 10.2]],
  [true, [-7389320.3984, 1153281.8828], [-66.38, 10.3]],
  [false, [-7245007.289, 1089686.2752], [-65.08, 9.74]],
  [false, [-7181411.6814, 1065837.9224], [-64.51, 9.53]],
  [false, [-7461476.9531, 1159091.0969], [-67.03, 10.36]],
];

const history: [time: string, metres: Spot, degrees: Spot][] = [
  ['15:30:06', [-7474928.8701, 1137688.729], [114.04, 30.56]],
  ['16:30:19', [-7415614.7361, 1115674.8649], [114.12, 30.55]],
  ['17:30:23', [-7408276.7814, 1078373.595], [114.18, 30.52]],
  ['17:30:33', [-7291481.0022, 1069812.6479], [114.27, 30.47]],
  ['17:30:48', [-7256625.7173, 1027007.912], [114.43, 30.47]],
  ['17:30:56', [-7212597.989, 992152.6271], [114.57, 30.46]],
  ['17:31:13', [-7154505.8475, 991541.1309], [114.66, 30.51]],
];

/** The latest provider's symbols serve all of them. */
let symbols: { onlineSymbol?: BaseSymbol; offlineSymbol?: BaseSymbol } = {};

/** Eight devices that wander about, to show tracking and playback without a service. */
export class DeviceProvider extends IDeviceProvider {
  constructor(options?: { online?: BaseSymbol; offline?: BaseSymbol; map?: typeof page.map }) {
    super(options);
    symbols = { onlineSymbol: options?.online, offlineSymbol: options?.offline };
    if (options?.map) page.map = options.map;
  }

  override list(): Device[] {
    return devices.map(([online, ...spots], index) => {
      const number = `0${index + 1}`;
      const name = `GPS_${number}`;
      return new Device({
        id: `0${number}`,
        name,
        online,
        ...place(spots),
        ...symbols,
        tag: 'GPS',
      });
    });
  }

  /** The same way for every device, on any day. */
  override historyPos(_device: unknown, date: string): DevicePosition[] {
    return history.map(
      ([time, ...spots]) => new DevicePosition({ date: `${date} ${time}`, ...place(spots) }),
    );
  }

  /** Always somewhere near the first device. */
  override position(id: Device['id']): Device | null {
    // biome-ignore lint/suspicious/noDoubleEquals: a number finds the id that is its text.
    const device = this.list().find(listed => listed.id == id);
    const [east, north] = [Math.random(), Math.random()];
    const spots: [Spot, Spot] = [
      [-7313977.3751 + 500 * east, 1111167.7549 + 500 * north],
      [-66.01 + east / 5, 10.19 + north / 5],
    ];
    return device ? new Device({ ...device, id, ...place(spots) }) : null;
  }
}

function place([metres, degrees]: [metres: Spot, degrees: Spot]) {
  const [x, y] = Number(page.map?.spatialReference) === 3857 ? metres : degrees;
  return { x, y };
}
