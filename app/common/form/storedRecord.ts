import type { EditorParam } from '../../contracts/index.ts';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { fail } from '../feedback.ts';

/** A synced record can only be looked at. */
export const isReadOnly = ({
  isShowDle,
  recordStatus,
}: Partial<Pick<EditorParam, 'isShowDle' | 'recordStatus'>>) =>
  Boolean(isShowDle) && Number(recordStatus) !== 0;

/** A device as the archive holds it, null when it has none. The installer has seen why it can't be had. */
export async function findDevice(deviceId = '', noAnswer = '查询设备信息发生错误') {
  const answer = await call(endpoints.deviceDetail, { deviceId }, { noAnswer });
  if (answer && !answer.data) fail(noAnswer);
  return answer && (answer.data ?? null);
}
