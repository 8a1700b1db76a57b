/*
 * Declares the windows and pages for registering, editing, finding and listing tags. Four of the
 * pages share one form component and differ only in the name passed to it.
 */
import { type Room, sends } from '../common/pages.ts';

const title = '编辑电子标签信息';
/** The lists of tag records show what an editor may have changed. */
const back = sends('bleInstallRecord');

/** The form for tags, as the window of this name has it. */
const form = (name: string) => ({ component: 'TagForm', props: { name } });

/**
 * The names given to `form` are the keys of `tagForms`. Its parameter is a plain string, so the
 * compiler won't notice a misspelt one. Only the two editing windows carry `back`, since they
 * alone change an existing record.
 */
export const tags = {
  windows: [
    { page: 'blueTooth/bleIndexWin', title: '电子标签登记' },
    { page: 'bleEqm', title },
    { page: 'bleEditEqm', title, back },
    { page: 'blueTooth/blePoll', title },
    { page: 'blueTooth/bleEditPoll', title, back },
    { page: 'blueTooth/bleInstallSucc', title: '登记成功', back: 'none' },
    { page: 'blueTooth/selectRelevancyEqm', title: '选择关联设备' },
    { page: 'blueTooth/selectDeviceType', title: '选择设备类型' },
    { page: 'blueTooth/selectBleForID', title: '标签ID查询' },
  ],
  pages: {
    'blueTooth/bleIndexFrm': 'TagEntry',
    bleEqmFrm: form('bleEqm'),
    bleEditEqmFrm: form('bleEditEqm'),
    'blueTooth/blePollFrm': form('blePoll'),
    'blueTooth/bleEditPollFrm': form('bleEditPoll'),
    'blueTooth/bleInstallSuccFrm': {
      component: 'common/ResultPage',
      props: {
        picture: 'success',
        lines: ['提交成功，审核通过后同步上线。'],
        button: '返回继续登记',
        runs: 'successReload',
      },
    },
    'blueTooth/selectRelevancyEqmFrm': 'DevicePicker',
    'blueTooth/selectDeviceTypeFrm': 'DeviceTypePicker',
    'blueTooth/bleInstallRecordFrm': 'TagRecords',
    'blueTooth/selectBleForIDFrm': 'TagSearch',
  },
} as const satisfies Room;
