import { type CallOptions, call } from '../common/call.ts';
import { fail } from '../common/feedback.ts';
import type { DeviceCode } from '../contracts/index.ts';
import { endpoints } from '../services/index.ts';

/** Why a device in a market couldn't be checked. */
export const marketStates = [
  { value: '0', text: '未开门' },
  { value: '1', text: '未安装' },
  { value: '2', text: '无' },
];

export const NO_STATE = '2';

/** The device with this code at the unit. When there is none, the installer has read why. */
export async function findByCode({ unitId, QRCode }: DeviceCode, options?: CallOptions) {
  const answer = await call(endpoints.findMarketDevice, { unitId, controlHost: QRCode }, options);
  if (!answer) return;
  const { data: found } = answer;
  if (Array.isArray(found) && found[0]) return found[0];
  fail(typeof found === 'string' && found ? found : '暂无数据');
}
