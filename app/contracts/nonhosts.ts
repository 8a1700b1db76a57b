import type { MapPoint, PlanPoint, Unit } from '../services/index.ts';
import type { Answers, TakesBrandAndModel, TakesFloorPlace, TakesPlanPoint } from './answers.ts';
import type { WindowParams } from './index.ts';
import type { EditorParam } from './iot.ts';

export interface NonHostWindows {
  nonHostIndexWin: undefined;
  hostEqmInsMessWin: NonHostRegistrationRequest;
  hostEqmInstallSuccWin: RegisteredDevice;
  hostEqmMessWin: EditorParam;
}

type TakesNonHostDevice = TakesBrandAndModel &
  TakesFloorPlace &
  TakesPlanPoint &
  Pick<Answers, 'systemChangeRolad' | 'typeChangeRolad'>;

export interface NonHostFrames {
  nonHostIndexFrm: Pick<Answers, 'selectUnitData'>;
  hostEqmInsMessFrm: TakesNonHostDevice & {
    /** Another device of the same kind, on the same floor. */
    successReload(registered: RegisteredDevice): void;
    /** An extinguisher at the same place. */
    addFireExtinguisher(registered: RegisteredDevice): void;
  };
  hostEqmMessFrm: TakesNonHostDevice;
}

/** The unit at which devices are registered. */
export interface NonHostRegistrationRequest
  extends Pick<Unit, 'value'>,
    Partial<Omit<Unit, 'value'>> {
  /** 1: a label waits for the device. */
  flag: 0 | 1;
  /** The label's form. */
  name?: keyof WindowParams;
}

/** What was registered last; the next device can follow on it. */
export interface RegisteredDevice extends PlanPoint, MapPoint {
  buildId: string;
  buildName: string;
  floorId: string;
  floorName: string;
  deviceAddress: string;
  deviceTypePid: string;
  systemName: string;
  deviceTypeId: string;
  deviceTypeName: string;
  brand: string;
  model: string;
  /**
   * JSON text of the data items with what was given for them. They have no fields of their own here: their
   * keys may be the names of others.
   */
  dataItemArr: string;
}
