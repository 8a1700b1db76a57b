/*
 * Declares the windows and pages for the start, login, legal texts, choice of centre and home.
 * `satisfies` checks the table against `Room`, while `as const` keeps the exact names in its type.
 */
import type { Room } from '../common/pages.ts';

/**
 * `index` runs a script; the other pages name components.
 */
export const shell = {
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
  pages: {
    index: 'start.ts',
    login: 'LoginPage',
    'setting/userAgreement_frm': 'UserAgreement',
    'setting/privacyPolicy_frm': 'PrivacyPolicy',
    childCentreFrm: 'ChooseCentre',
    homeWin: { component: 'HomeWindow', window: 'home' },
    homeFrm: 'UnitList',
    frm_exit: 'ExitQuestion',
  },
} as const satisfies Room;
