import { bridge } from 'platform';
import { askPermission } from './permission.ts';

/** The scanner's closing picture stays for a moment; what was read is used when it is gone. */
const DELAY = 1000;

/** Reads a code with the camera or from a picture. Gives nothing when the installer gave up. */
export async function scan(): Promise<string | undefined> {
  askPermission('camera');
  const answer = await bridge.scanner.open({ album: true, frame: true });
  await new Promise(resolve => setTimeout(resolve, DELAY));
  if (!answer) await bridge.alert('打开扫一扫失败');
  // Some labels end with a line break, which no field shows and no service knows.
  else if (answer.eventType === 'success') return answer.content?.replace(/[\r\n]+$/, '') ?? '';
}
