/*
 * Ties each window of the device install and edit forms to the parameter it is opened with, and
 * each frame to the functions that other pages may run in it. The two maps are merged into
 * WindowParams and Frames, so a wrong parameter or function name fails at compile time in the
 * helpers that open windows and hand back answers.
 */
import type { FailedRecordRow, InstallRecordRow, IotDevice, Unit } from '../services/index.ts';
import type {
  Answers,
  ShowsPhotos,
  Taker,
  TakesBrandAndModel,
  TakesFloorPlace,
  TakesPlanPoint,
} from './answers.ts';
import type { ComesBack } from './shell.ts';

export interface IotWindows {
  iotIndexWin: undefined;
  eqmInsMessWin: InstallFormRequest;
  eqmSmallInsMessWin: InstallFormRequest;
  eqmYetInstallationWin: undefined;
  eqmInstallSuccWin: Taker<'succReload'>;
  eqmUpdateSuccWin: Taker<'reload'>;
  eqm24HInsMessWin: EditorParam;
  eqmSmallUpMessWin: EditorParam;
}

type TakesIotType = Pick<Answers, 'sourceIdDeviceChangeRolad'>;
type TakesLocation = Pick<Answers, 'newLocationReload'>;

interface Reloads {
  reload(): void;
}

export interface IotFrames {
  eqmInstallFrm1: Pick<Answers, 'selectUnitData'> & ComesBack;
  iotIndexFrm: Pick<Answers, 'selectUnitData'> & ComesBack;
  eqmInsMessFrm: TakesIotType & TakesBrandAndModel & TakesFloorPlace & TakesPlanPoint & ShowsPhotos;
  eqmSmallInsMessFrm: TakesIotType & TakesBrandAndModel & TakesLocation & ShowsPhotos;
  /**
   * Looked up by key, so whatever is added to the install form's contract is demanded of its
   * editor too.
   */
  eqm24HInsMessFrm: IotFrames['eqmInsMessFrm'] & Reloads;
  eqmSmallUpMessFrm: IotFrames['eqmSmallInsMessFrm'] & Reloads;
}

export type InstallFormRequest = IotDevice &
  Pick<Unit, 'label' | 'value' | 'subCenterCode' | 'enterpriseUnitServiceModel'>;

export type EditorParam = (InstallRecordRow | FailedRecordRow) & {
  recordId: string;
  deviceId?: string;
  /** True from the lists of synced and not-synced records: then only the latter can be changed. */
  isShowDle: boolean;
};
