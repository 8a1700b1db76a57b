import { InstallForm } from './installForm.ts';

/** Registering electronic tags, as the installer walks it. */
export class TagForm extends InstallForm {
  readonly id = this.field('电子标签编码/ID');

  /** From the home window to the form for a tag of this use. */
  override async open(unit: string, use: string) {
    await this.phone.openEntry('电子标签');
    const entry = this.phone.screen('bleIndexFrm');
    await this.phone.pickUnit(entry, unit);
    await entry.getByLabel('标签用途').selectOption(use);
    await entry.getByRole('button', { name: '添加标签' }).click();
  }

  choose(model: string) {
    return this.screen.getByLabel('标签型号').selectOption(model);
  }
}
