import type { Room } from '../common/pages.ts';

export const shell: Room = {
  windows: [
    {
      page: 'setting/userAgreement',
      title: '用户协议',
      frame: 'setting/userAgreement_frm',
      bounces: false,
    },
    {
      page: 'setting/privacyPolicy',
      title: '隐私政策',
      frame: 'setting/privacyPolicy_frm',
      bounces: false,
    },
    { page: 'childCentreWin', title: '选择运营中心', back: 'key' },
  ],
  pages: [
    'index',
    'login',
    'setting/userAgreement_frm',
    'setting/privacyPolicy_frm',
    'childCentreFrm',
    'homeWin',
    'homeFrm',
    'fastSelectFrm',
    'frm_exit',
  ],
};
