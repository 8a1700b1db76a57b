import type { Room } from '../common/pages.ts';

export const records: Room = {
  windows: [
    {
      page: 'eqmInstallRecordIn12hWin',
      title: '操作记录',
      back: { event: 'auditFailedCount' },
    },
    { page: 'eqmImeiSearchWin', title: '序列号检索' },
  ],
  pages: ['blueTooth/eqmInstallRecord', 'eqmInstallRecordIn12hFrm', 'eqmImeiSearchFrm'],
};
