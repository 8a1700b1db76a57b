import { InstallForm } from './installForm.ts';

/** Registering electronic tags, as the installer walks it. */
export class TagForm extends InstallForm {
  readonly id = this.field('电子标签编码/ID');

  /** From the home window to the form for a tag of this use. */
  override async open(unit: string, use: string) {
    await this.phone.screen('home').getByRole('button', { name: '设备安装/登记' }).click();
    await this.phone.screen('eqmInstallFrm').getByText('电子标签').click();
    const entry = this.phone.screen('bleIndexFrm');
    await entry.getByPlaceholder('请选择业主单位').click();
    await this.phone.screen('eqmUnitSearchFrm').getByText(unit, { exact: true }).click();
    await entry.getByLabel('标签用途').selectOption(use);
    await entry.getByRole('button', { name: '添加标签' }).click();
  }

  choose(model: string) {
    return this.screen.getByLabel('标签型号').selectOption(model);
  }
}
