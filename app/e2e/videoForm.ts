import { InstallForm } from './installForm.ts';
import type { Phone } from './phone.ts';
import { PointPage } from './pointPage.ts';

/** Registering cameras, as the installer walks it. */
export class VideoForm extends InstallForm {
  constructor(phone: Phone) {
    super(phone, 'videoDeviceRegistrationFrm');
  }

  readonly code = this.field('请输入视频编码');

  /** From the home window to the form for a camera of this brand and these purposes. */
  override async open(unit: string, brand: string, ...purposes: string[]) {
    const { phone } = this;
    await phone.openEntry('视频设备');
    const entry = phone.screen('indexFrm');
    const picker = phone.screen('eqmSysSearchFrm');
    await phone.pickUnit(entry, unit);
    await entry.getByPlaceholder('请选择视频品牌').click();
    await picker.getByText(brand, { exact: true }).click();
    await entry.getByPlaceholder('请选择视频用途').click();
    for (const purpose of purposes) await picker.getByText(purpose, { exact: true }).click();
    await picker.getByRole('button', { name: '确定' }).click();
    await entry.getByRole('button', { name: '下一步' }).click();
  }

  async choose(label: '型号' | '消控室名称', text: string) {
    await this.field(`请选择${label}`).click();
    await this.phone.screen('eqmSysSearchFrm').getByText(text, { exact: true }).click();
  }

  /** Marks the camera in the middle of its unit's aerial view. */
  async markOnAerialView() {
    await this.screen.getByRole('button', { name: '图纸标点' }).last().click();
    await new PointPage(this.phone, 'aerialViewWin').mark();
  }
}
