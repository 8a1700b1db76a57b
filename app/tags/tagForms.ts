import { endpoints } from '../services/index.ts';

/** Patrol tags hang at a place that patrols pass; they stand on the floor plan. */
const patrolTag = {
  isLabel: false,
  modelType: 1,
  idHint: '请输入大小写字母或数字一共',
  photoFailure: 'toast',
} as const;

/** Labels belong to a device without a host, and take their place from it. */
const label = {
  isLabel: true,
  modelType: 2,
  idHint: '请输入大小写字符或数字一共',
  photoFailure: 'plain',
} as const;

/** The form for tags in its four windows: it registers a tag, or `edits` the record of one. */
export const tagForms = {
  bleEqm: { ...patrolTag, frameName: 'bleEqmFrm', edits: false, save: endpoints.addPatrolTag },
  bleEditEqm: {
    ...patrolTag,
    frameName: 'bleEditEqmFrm',
    edits: true,
    save: endpoints.updatePatrolTag,
  },
  blePoll: { ...label, frameName: 'blePollFrm', edits: false, save: endpoints.bindLabel },
  bleEditPoll: { ...label, frameName: 'bleEditPollFrm', edits: true, save: endpoints.updateLabel },
} as const;
