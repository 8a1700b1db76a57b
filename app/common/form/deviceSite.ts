import { type FloorPlaceOptions, useFloorPlace } from './floorPlace.ts';

type SiteRules = Pick<FloorPlaceOptions, 'always' | 'indoorRule' | 'plan' | 'indoor'>;

/**
 * How the forms for devices with and without a host take the point: when the record may go without,
 * what a tap on another device does (`flag`: it shows that device), and whether a building or floor
 * takes the point away although it is the same as before (`always`).
 */
const forms = {
  addHostDevice: {
    indoorRule: 'required',
    always: true,
    plan: { flag: true },
    indoor: { flag: true },
  },
  checkHostDevice: {
    indoorRule: 'dataRequires',
    always: true,
    plan: { flag: true },
    indoor: { flag: true },
  },
  correctAlarmDevice: {
    indoorRule: 'dataPasses',
    plan: { flag: true, isModel: false, isVector: false },
    indoor: { flag: true, isModel: false },
  },
  registerNonHostDevices: {
    indoorRule: 'required',
    plan: { flag: false, updateViewFlag: false },
    indoor: { flag: true, updateViewFlag: false },
  },
  correctNonHostDevice: {
    indoorRule: 'dataPasses',
    always: true,
    plan: { flag: false },
    indoor: { flag: false },
  },
} satisfies Record<string, SiteRules>;

export interface DeviceSiteOptions extends Pick<FloorPlaceOptions, 'caller' | 'unitId'> {
  /** The device being corrected: the map doesn't show it among the others. */
  deviceId?: string;
}

/** Building, floor and point of a device with or without a host, by the rules of its form. */
export function useDeviceSite(
  form: keyof typeof forms,
  { deviceId, ...options }: DeviceSiteOptions,
) {
  const { plan, indoor, ...rules }: SiteRules = forms[form];
  const device = deviceId === undefined ? {} : { deviceId };
  return useFloorPlace({
    ...options,
    ...rules,
    plan: { ...plan, ...device },
    indoor: { ...indoor, ...device },
  });
}
