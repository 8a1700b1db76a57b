import type { EditorParam } from '../../contracts/index.ts';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { fail } from '../feedback.ts';

/** A synced record can only be looked at. */
export const isReadOnly = ({ isShowDle, recordStatus }: EditorParam) =>
  isShowDle && Number(recordStatus) !== 0;

/** The device of a stored record, as the archive holds it; the installer has seen why when there is none. */
export async function findDevice({ deviceId = '' }: EditorParam) {
  const noAnswer = '查询设备信息发生错误';
  const answer = await call(endpoints.deviceDetail, { deviceId }, { noAnswer });
  if (answer && !answer.data) fail(noAnswer);
  return answer?.data;
}
