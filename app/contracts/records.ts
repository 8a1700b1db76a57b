import type { RecordStatus } from '../services/index.ts';
import type { Answers, Taker } from './answers.ts';

export interface RecordWindows {
  eqmInstallRecord: undefined | { unitId?: string };
  eqmImeiSearchWin: Taker<'selectImeiData'> & { flag: RecordStatus; data: string };
}

/** The list of install records, which pickers, editors and their success pages lead back to. */
export const recordList = {
  name: 'eqmInstallRecord',
  frameName: 'eqmInstallRecordIn12hFrm',
} as const;

export interface RecordFrames {
  eqmInstallRecordIn12hFrm: Pick<Answers, 'selectUnitData' | 'selectImeiData'> & {
    updateReload(): void;
    reload(): void;
  };
}

export interface RecordEvents {
  /** Whether a tab of the records hub has records that failed their audit. */
  auidot: { type: 0 | 1 | 2; flag: boolean };
}
