import { type CallOptions, call } from '../common/call.ts';
import { transNullundefinedToline as orLine, wiringText } from '../common/helpers/text.ts';
import { adminCodeOf } from '../common/indoorMap.ts';
import { AUDIT_FAILED } from '../common/lists/recordStates.ts';
import { stored } from '../common/session.ts';
import { type EditorParam, openWindow, recordList } from '../contracts/index.ts';
import {
  endpoints,
  type FailedRecordRow,
  type InstallRecordRow,
  type RecordDevice,
  type RecordStatus,
} from '../services/index.ts';

/** A record of the list, whichever of the two services it came from. */
export interface ListedRecord {
  /** What its editor opens with: the row as it came, and what the list adds. */
  row: EditorParam;
  device: RecordDevice;
  /** 0 regular unit, 1 small place. */
  installType?: number;
  /** Why the audit refused it. */
  reason?: string;
}

const fromRow = (row: InstallRecordRow): ListedRecord => ({
  row: { ...row, isShowDle: true },
  device: row,
  installType: row.isCTerminal,
});

const fromFailedRow = (row: FailedRecordRow): ListedRecord => ({
  row: { ...row, isShowDle: false, recordId: row.id, deviceId: row.deviceInfo?.deviceId },
  device: row.deviceInfo ?? {},
  installType: row.installType,
  reason: row.auditNotes ?? '',
});

export interface RecordFilter {
  operationModule: string;
  /** "1" marked on the floor plan, "0" not. */
  isPoint: string;
  controlHost: string;
  unitId: string;
}

export async function findRecords(
  recordStatus: RecordStatus,
  { operationModule, isPoint, controlHost, unitId }: RecordFilter,
  pageSize: number,
  options: CallOptions,
): Promise<ListedRecord[] | undefined> {
  const userId = stored('userId');
  const filter = { operationModule, isPoint, controlHost };
  const page = { pageNO: 1, pageSize } as const;
  if (recordStatus === AUDIT_FAILED) {
    const orgCode = stored('subCenterCode');
    const fields = { orgCode, unitId, type: 1, userId, ...filter, ...page } as const;
    const answer = await call(endpoints.failedRecords, fields, options);
    return answer && (answer.data?.records ?? []).map(fromFailedRow);
  }
  const fields = { userId, recordStatus, ...filter, unitId, ...page };
  const answer = await call(endpoints.installRecords, fields, options);
  return answer && (answer.data?.records ?? []).map(fromRow);
}

export function openEditor({ row, device, installType }: ListedRecord) {
  // The editor will want it soon; a failed record's editor asks by itself.
  if (row.isShowDle && row.unitId) adminCodeOf(row.unitId);
  const { operationModule } = row;
  if (operationModule === 1 && installType === 0) openWindow('eqm24HInsMessWin', row);
  if (operationModule === 1 && installType === 1) openWindow('eqmSmallUpMessWin', row);
  if (operationModule === 2) openWindow('hostEqmMessWin', row);
  if (operationModule === 3) {
    const { mapx, mapy } = device;
    openWindow('eqmUpdateVerifyWin', { ...row, mapx, mapy, ...recordList, fromType: '0' });
  }
}

/** What a card tells about the record's device. */
export function linesOf({ device }: ListedRecord): [label: string, value: unknown][] {
  const { buildName, floorName, deviceAddress } = device;
  return [
    ['设备类型:', device.deviceTypeName],
    ['厂家标识:', device.factory],
    ['回路点位:', wiringText(device)],
    ['位置信息:', [buildName, floorName, deviceAddress].map(orLine).join('')],
    ['IMEI号:', device.controlHost],
  ];
}
