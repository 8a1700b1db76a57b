/*
 * Ties the record frames to their components and gives two of them a window;
 * `blueTooth/eqmInstallRecord` has a page only.
 */
import { type Room, sends } from '../common/pages.ts';

export const records = {
  windows: [
    { page: 'eqmInstallRecordIn12hWin', title: '操作记录', back: sends('auditFailedCount') },
    { page: 'eqmImeiSearchWin', title: '序列号检索' },
  ],
  pages: {
    'blueTooth/eqmInstallRecord': 'RecordsHub',
    eqmInstallRecordIn12hFrm: 'DeviceRecords',
    eqmImeiSearchFrm: 'CodePicker',
  },
} as const satisfies Room;
