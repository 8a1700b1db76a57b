import type { EndpointName } from '../services/index.ts';
import { expect, type Phone } from './phone.ts';

/** The installer's records, behind the icon of the home window: those of devices, or another tab's by its frame. */
export class Records {
  readonly hub = this.phone.screen('eqmInstallRecord');
  readonly list = this.phone.screen(this.frame);
  readonly cards = this.list.locator('article');
  readonly imei = this.list.getByPlaceholder('序列号/IMEI');

  constructor(
    private readonly phone: Phone,
    private readonly frame = 'eqmInstallRecordIn12hFrm',
  ) {}

  async open(tab = '常规设施设备') {
    const home = this.phone.screen('home');
    await home.getByRole('button', { name: '设备安装/登记' }).click();
    await home.getByRole('button', { name: '操作记录' }).click();
    await this.hub.getByRole('tab', { name: tab }).click();
  }

  choose(tab: string) {
    return this.list.getByRole('tab', { name: tab }).click();
  }

  filter(label: string, option: string) {
    return this.list.getByLabel(label, { exact: true }).selectOption(option);
  }

  /** Opens the first record that tells this. */
  async edit(text: string | RegExp) {
    await this.cards.filter({ hasText: text }).first().getByRole('button').first().click();
  }

  async remove(answer: string) {
    await this.cards.first().getByRole('button', { name: '删除记录' }).click();
    await this.phone.page.getByRole('button', { name: answer, exact: true }).click();
  }

  scrollDown() {
    return this.phone.scrollDown(this.list);
  }

  /** The last question of its kind had these fields. */
  async expectAsked(endpoint: EndpointName, fields: Record<string, string>) {
    await expect.poll(() => this.phone.lastAsked(endpoint)).toMatchObject(fields);
  }
}

/** Opens the records of networked devices in a state, and the first that hangs at a place. */
export async function openRecord(phone: Phone, state: string, place: RegExp) {
  const records = new Records(phone);
  await records.open();
  await records.choose(state);
  await records.filter('设备类型', '物联网');
  await records.edit(place);
}

/** At a unit with plan pictures, of a type that watches no other device. */
export const regular =
  /(望江商务大厦|庐州第一医院|翠微路小学|<b>)[\s\S]*(独立式感烟火灾探测器|电气火灾监控设备)[\s\S]*配电间/;
