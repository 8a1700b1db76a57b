import { fileURLToPath } from 'node:url';
import { expect } from '@playwright/test';
import type { Phone } from './phone.ts';
import { PointPage } from './pointPage.ts';

/** A picture file. */
export const photo = fileURLToPath(new URL('../packaged/image/app_icon.svg', import.meta.url));

/** Registering or correcting a device, as the installer walks it. */
export class InstallForm {
  constructor(
    protected readonly phone: Phone,
    readonly frame = 'eqmInsMessFrm',
  ) {}

  get screen() {
    return this.phone.screen(this.frame);
  }

  /** From the home window to the form of a device. */
  async open(unit: string, imei: string) {
    await this.phone.openEntry('物联网设备');
    await this.enter(unit, imei);
  }

  /** The entry: unit and device. */
  async enter(unit: string, imei: string) {
    const entry = this.phone.screen('iotIndexFrm');
    await this.phone.pickUnit(entry, unit);
    await expect(entry.getByPlaceholder('请选择业主单位')).toHaveValue(unit);
    await entry.getByLabel('IMEI/序列号').fill(imei);
    await entry.getByText(imei, { exact: true }).click();
  }

  field(placeholder: string) {
    return this.screen.getByPlaceholder(placeholder);
  }

  /** Picks values one after another, each in the window that its field opens. */
  async pick(values: Record<string, string>) {
    for (const [label, text] of Object.entries(values)) {
      const field = this.screen.getByPlaceholder(new RegExp(`请(输入|选择)${label}`));
      await field.click();
      const search = /品牌|型号/.test(label) ? 'hostEqmSearchFrm' : 'eqmSysSearchFrm';
      await this.phone.screen(search).getByText(text, { exact: true }).click();
      await expect(field).toHaveValue(text);
    }
  }

  /** Marks a point, by default in the middle of the map, and comes back. */
  async mark(position?: { x: number; y: number }) {
    await this.screen.getByRole('button', { name: '图纸标点' }).first().click();
    await new PointPage(this.phone).mark(position);
    await expect(this.screen.getByRole('button', { name: '✓ 图纸标点' }).first()).toBeVisible();
  }

  async takePhoto(slot: number, file: string) {
    await this.screen.getByRole('button', { name: '照片', exact: true }).nth(slot).click();
    const chooser = this.phone.page.waitForEvent('filechooser');
    await this.phone.shown('相册').click();
    await (await chooser).setFiles(file);
    await expect(this.screen.getByRole('button', { name: '删除照片' }).first()).toBeVisible();
  }

  async submit() {
    await this.screen.getByRole('button', { name: /^(确认安装|确认修改|提交)$/ }).click();
  }
}

/** Registers a device at a residence, from the home window. */
export async function registerAtHome(phone: Phone) {
  const form = new InstallForm(phone, 'eqmSmallInsMessFrm');
  await form.open('杏花里小区', '865330071000140');
  // Type, brand, model and residence are the only ones there are.
  await expect(form.field('请输入设备型号')).toHaveValue('RD-E1');
  await expect(form.field('请输入商铺/住宅名称')).not.toHaveValue('');
  await form.field('请输入设备空开值').fill('63');
  await form.field('具体位置').fill('配电箱');
  await form.submit();
  await expect(phone.screen('eqmInstallSuccFrm').getByText('设备安装保存成功')).toBeVisible();
}
