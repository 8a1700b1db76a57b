import type { Unit, VideoBrand, VideoDevice, VideoRecord } from '../services/index.ts';
import type { Answers, Taker, TakesFloorPlace, TakesPlanPoint } from './answers.ts';
import type { UnitPurpose } from './pickers.ts';
import type { PlanPointRequest } from './points.ts';

export interface VideoWindows {
  /** The older install hub opens it as it opens the unit picker. */
  indexWin: undefined | (Taker<'selectUnitData'> & { type: UnitPurpose });
  videoDeviceRegistrationWin: NewVideo | StoredVideo;
  saveSuccessWin: Taker<'successReload'>;
  aerialViewWin: PlanPointRequest<'setVideoPoint'>;
  videoInstallRecordWin: undefined;
}

/** A camera to register: all that is known of its unit and brand, and its purposes. */
export interface NewVideo extends Unit, VideoBrand {
  unitId: string;
  /** Names of the purposes, divided by commas. */
  notes: string;
  /** Their codes, likewise. */
  purpose: string;
}

/** The record of a camera: what tells it from a new one is there, also when the list knows nothing of it. */
export interface StoredVideo extends VideoRecord {
  videoDeviceInfo: VideoDevice;
}

export interface VideoFrames {
  indexFrm: Pick<Answers, 'selectUnitData' | 'videoBrandChangeRolad' | 'setNotes'>;
  videoDeviceRegistrationFrm: TakesFloorPlace &
    TakesPlanPoint &
    Pick<Answers, 'setModel' | 'setControlRoom' | 'setVideoPoint'> & {
      /** The installer comes back from the success page. */
      successReload(): void;
    };
  videoInstallRecordFrm: Pick<Answers, 'selectUnitData' | 'videoBrandChangeRolad'>;
}
