import type { DeviceTypeNode, NonHostDevice, RecordStatus, Unit } from '../services/index.ts';
import type { Answers, Taker, TakesFloorPlace, TakesPlanPoint } from './answers.ts';
import type { WindowParams } from './index.ts';

export interface TagWindows {
  bleIndexWin: undefined;
  bleEqm: Unit;
  blePoll: Unit;
  bleEditEqm: StoredTag;
  bleEditPoll: StoredTag;
  bleInstallSucc: Taker<'successReload'>;
  selectRelevancyEqm: RelatedDeviceRequest;
  selectDeviceType: undefined;
  selectBleForID: undefined;
}

export interface StoredTag {
  recordId: string;
  recordStatus?: RecordStatus;
}

/** The form for tags: the same in all four frames. */
type TagForm = TakesFloorPlace &
  TakesPlanPoint & {
    /** The installer comes back from the success page. */
    successReload(): void;
    /** For other code of the page itself: whether the GIS feature service knows a floor. */
    mapHasPntData(floorId: string, callback: (known: boolean) => void): void;
  };

export interface TagFrames {
  bleIndexFrm: Pick<Answers, 'selectUnitData'>;
  bleEqmFrm: TagForm;
  bleEditEqmFrm: TagForm;
  blePollFrm: TagForm;
  bleEditPollFrm: TagForm;
  /** The name that the tab of tag records gives to the unit picker; it takes the unit by app event. */
  bleInstallRecordFrm: Pick<Answers, 'selectUnitData'>;
}

export interface TagEvents {
  /** The device that a label belongs on: picked, or just registered. */
  SelectDevice: NonHostDevice;
  SelectDeviceType: DeviceTypeNode;
  /** The editor of a tag's record was left. */
  bleInstallRecord: undefined;
}

/** The floor on which a label's device stands, with its unit's id and name. */
export interface RelatedDeviceRequest extends Pick<Unit, 'value'>, Partial<Pick<Unit, 'label'>> {
  buildId: string;
  floorId: string;
  /** The label's form: whoever registers a new device closes back to it. */
  name: keyof WindowParams;
}
