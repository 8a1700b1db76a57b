import type { EditorParam } from '../../contracts/index.ts';
import { type Endpoint, endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { fail, UNKNOWN_ERROR } from '../feedback.ts';

/** A synced record can only be looked at. */
export const isReadOnly = ({
  isShowDle,
  recordStatus,
}: Partial<Pick<EditorParam, 'isShowDle' | 'recordStatus'>>) =>
  Boolean(isShowDle) && Number(recordStatus) !== 0;

/** A stored record, null when the service has none. The installer has seen why it can't be had. */
export async function findRecord<Fields, Data>(
  endpoint: Endpoint<Fields, Data>,
  fields: Fields,
  noAnswer = UNKNOWN_ERROR,
): Promise<Data | null | undefined> {
  const answer = await call(endpoint, fields, { noAnswer });
  if (answer && !answer.data) fail(noAnswer);
  return answer && (answer.data ?? null);
}

/** The same, for a device as the archive holds it. */
export const findDevice = (deviceId = '', noAnswer = '查询设备信息发生错误') =>
  findRecord(endpoints.deviceDetail, { deviceId }, noAnswer);
