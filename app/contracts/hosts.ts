import type {
  ControlHost,
  DeviceDetail,
  HostFloor,
  MapPoint,
  RecordStatus,
  Unit,
} from '../services/index.ts';
import type { Answers, Taker, TakesFloorPlace, TakesPlanPoint } from './answers.ts';

export interface HostWindows {
  hostIndexWin: undefined;
  eqmVerifyPointWin: Unit;
  eqmVerifyFloorWin: HostFloor & { buildId: string; buildName: string };
  eqmUpdateVerifyWin: HostCheckRequest;
  eqmAddVerifyWin: HostAddRequest;
  selectHostWin: { unitId: string };
}

interface Reloads {
  updateReload(): void;
  reload(): void;
}

/** A form that says what hangs where on which host. */
export type TakesHostDevice = TakesFloorPlace & TakesPlanPoint & Pick<Answers, 'typeChangeRolad'>;

export interface HostFrames {
  hostIndexFrm: Pick<Answers, 'selectUnitData'>;
  eqmVerifyPointFrm: { getBuildNum(): void };
  eqmVerifyFloorFrm: Reloads & Pick<Answers, 'typeChangeRolad'>;
  eqmUpdateVerifyFrm: TakesHostDevice;
  eqmAddVerifyFrm: TakesHostDevice & {
    /** Nothing when no host was marked. */
    selectHostSuccReload(host: HostChoice | null): void;
    succReload(): void;
  };
}

export interface HostEvents {
  /** An alarm was handled by correcting or adding its device. */
  updataAlarmEqmFrm: Record<string, never>;
}

export type HostChoice = Pick<ControlHost, 'laMake' | 'channelNum'>;

/** A device as its list or its install record gives it, and where the form goes back to. */
export interface HostCheckRequest extends Taker<'updateReload' | 'reload'>, Partial<MapPoint> {
  deviceId?: string;
  fromType?: string;
  /** True from the lists of synced and not-synced records: then only the latter can be changed. */
  isShowDle: boolean;
  recordStatus?: RecordStatus;
}

/** The unit at which a device is added; with it the floor being checked, or the alarm that it gave. */
export type HostAddRequest = Pick<Unit, 'label' | 'value' | 'subCenterCode' | 'unitFlag'> &
  Partial<Pick<DeviceDetail, 'buildId' | 'buildName' | 'floorId' | 'floorName'>> &
  (
    | { flag?: false }
    | {
        flag: true;
        /** The alarm's id. */
        eqmId: string;
        /** The alarm. */
        data: WiredDevice;
      }
  );

/** Type and wiring of a device, as records and alarms tell them. */
export type WiredDevice = {
  [Name in 'deviceTypeId' | 'deviceTypeName' | 'laMake' | 'laLoop' | 'laPoint' | 'twoCode']?:
    | string
    | null;
};
