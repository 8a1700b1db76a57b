import { call } from '../common/call.ts';
import { adminCodeOf } from '../common/indoorMap.ts';
import { recordDeletion, useDeletion } from '../common/lists/deletion.ts';
import { openWindow } from '../contracts/index.ts';
import {
  endpoints,
  type LabelledDevice,
  type PatrolTag,
  type RecordStatus,
  type TagRecord,
} from '../services/index.ts';

const PATROL_TAG = 4;

export const isPatrolTag = ({ operationModule }: TagRecord) => operationModule === PATROL_TAG;

/** What a card tells about the record's tag. */
export function linesOf(record: TagRecord): [label: string, value: unknown][] {
  const { bluetoothInfo: tag, deviceInfo: device } = record;
  if (!isPatrolTag(record)) {
    return [
      ['标签用途:', '设备标签'],
      ['安装位置:', placeOf(device)],
      ['标签ID:', device?.frid],
    ];
  }
  return [
    ['标签用途:', '巡检巡查'],
    ['标签类型:', tag?.deviceTypeName],
    ['安装位置:', placeOf(tag)],
    ['标签ID:', tag?.viewBluetoothId],
  ];
}

/** The service leaves a part out, or sends `null` for it. */
const placeOf = (tagged: PatrolTag | LabelledDevice | undefined) =>
  [tagged?.buildName, tagged?.floorName, tagged?.deviceAddress].join('');

export function openEditor(record: TagRecord, recordStatus: RecordStatus) {
  // The floor's map will want it soon.
  if (record.unitId) adminCodeOf(record.unitId);
  const request = { recordId: record.id, recordStatus };
  openWindow(isPatrolTag(record) ? 'bleEditEqm' : 'bleEditPoll', request);
}

/** Deletes records of tags after a question. */
export function useTagDeletion() {
  const { remove, isRemoving } = useDeletion();
  const { feedback, ...question } = recordDeletion;
  return {
    isRemoving,
    /** Gives whether the record was deleted. */
    removeTag(record: TagRecord) {
      const deletion = isPatrolTag(record) ? endpoints.deletePatrolTag : endpoints.deleteLabel;
      return remove(record.id, question, () => call(deletion, { recordId: record.id }, feedback));
    },
  };
}
