import type { HardwareBrand, HardwareDetail, HardwareType, Unit } from '../services/index.ts';

export interface UnitWindows {
  reviewWin: MenuUnit;
  mainWin: MenuUnit;
  usingEncoding: undefined;
  brandPageWin: undefined;
  main: undefined;
  freeMainFrm: undefined;
  eqmlistWin: HardwareType & WhoseDevices;
  eqmBrandlistWin: HardwareBrand & WhoseDevices;
  eqmDetailListWin: DevicesRequest;
  newadd: Omit<HeardDevice, 'controlHost' | 'deviceName'> & { deviceTypeName?: string };
  /** Called by the device's name, whatever the field's own. */
  eqmDetailsWin: { id: string; deviceTypeName?: string };
  eqmdetailpageWin: HeardDevice;
  /** The same page without a header around it. */
  eqmdetailpageFrm: HeardDevice;
  eqmHisDetailpageWin: HardwareDetail;
  eqmDurationWin: HardwareDetail;
}

/** A unit of the home list, by the names that the pages of its menu know. */
export interface MenuUnit extends Unit {
  unitId: string;
  unitName: string;
}

/** Whose devices the catalogue leads to. */
export interface WhoseDevices {
  unitId?: string;
  /** False: the unit's; otherwise those of the whole operation centre. */
  isFree?: boolean;
}

export interface DevicesRequest extends HardwareType, HardwareBrand, WhoseDevices {
  /** What the list is called by: 0 the brand, 1 the type. */
  status: 0 | 1;
  subCenterCode?: string;
}

/** A device whose heartbeat is asked for; without its ids, it is known by its code alone. */
export interface HeardDevice {
  controlHost?: string;
  sourceId?: string;
  deviceTypeId: string;
  deviceId?: string;
  unitId?: string;
  deviceName?: string;
}
