import type { Answers, WindowParams } from '../contracts/index.ts';
import type { EndpointName } from '../services/index.ts';
import { Opener } from './opener.ts';
import { expect, type Phone } from './phone.ts';

/** Opens a picker for a page of the home window, which notes what its functions are handed. */
export async function openPicker<Name extends keyof WindowParams>(
  phone: Phone,
  window: Name,
  request: object,
  ...takers: (keyof Answers)[]
) {
  const opener = new Opener(phone);
  await opener.takes(takers, []);
  const caller = { name: Opener.window, frameName: Opener.frame };
  await opener.open(window, { ...request, ...caller } as WindowParams[Name]);
  return phone.screen(window.replace(/Win$/, 'Frm'));
}

/** This is what the caller was told, and only the window below its own is still there. */
export async function expectHanded(phone: Phone, ...handed: [taker: string, record: unknown][]) {
  const page = phone.screen(Opener.frame).locator('body');
  await expect.poll(() => page.evaluate(() => globalThis.handed)).toEqual(handed);
  const windows = phone.page.locator('iframe[name$="Win"]');
  await expect(windows).toHaveCount(1);
  await expect(windows).toHaveAttribute('name', 'childCentreWin');
}

/** The last question had these fields, in this order. */
export const expectAsked = (phone: Phone, endpoint: EndpointName, fields: object) =>
  expect.poll(async () => (await phone.asked(endpoint)).at(-1)).toEqual(Object.entries(fields));

export const keywordIn = (picker: ReturnType<Phone['screen']>) =>
  picker.getByPlaceholder('请输入关键字搜索');
