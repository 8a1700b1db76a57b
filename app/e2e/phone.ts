import { test as base, expect, type FrameLocator, type Page } from '@playwright/test';
import { TestBackend } from '../../backend/testClient.ts';
import type { WindowParams } from '../contracts/index.ts';
import type { EndpointName } from '../services/index.ts';

/** The app in an installer's hand, with a back end of its own. */
export class Phone {
  constructor(
    readonly page: Page,
    readonly backend: TestBackend,
  ) {}

  /** The page of a window or of a frame, by its name. */
  screen(name: keyof WindowParams | (string & {})): FrameLocator {
    return this.page.frameLocator(`iframe[name="${name}"]`);
  }

  /** Opens the app; the agreement was accepted on an earlier day. */
  async start() {
    await this.page.addInitScript(() => localStorage.setItem('isFirst', 'true'));
    await this.page.goto('/');
  }

  async login(name = 'solo', password = name) {
    const login = this.screen('main');
    await login.getByLabel('用户名').fill(name);
    await login.locator('#password').fill(password);
    await login.getByRole('button', { name: '登录' }).click();
  }

  /** From the start to the home window of the centre "合肥运营中心". */
  async goHome() {
    await this.start();
    await this.login('demo');
    await this.screen('childCentreFrm').getByText('合肥运营中心').click();
    await expect(this.screen('home').getByRole('heading')).toHaveText('合肥运营中心');
  }

  /** From the home window to where devices of a kind are registered. */
  async openEntry(kind: string) {
    await this.screen('home').getByRole('button', { name: '设备安装/登记' }).click();
    await this.screen('eqmInstallFrm').getByText(kind, { exact: true }).click();
  }

  /** Picks the unit at which something is registered, or whose records are listed. */
  async pickUnit(page: FrameLocator, unit: string) {
    await page.getByPlaceholder('业主单位').click();
    await this.screen('eqmUnitSearchFrm').getByText(unit, { exact: true }).click();
  }

  /** The browser's back button stands for the phone's back key. */
  async pressBack() {
    await this.page.keyboard.press('Escape');
  }

  /** Scrolls a page to its end, from wherever it is. */
  async scrollDown(screen: FrameLocator) {
    await screen.locator('body').evaluate(body => {
      scrollTo(0, 0);
      requestAnimationFrame(() => requestAnimationFrame(() => scrollTo(0, body.scrollHeight)));
    });
  }

  /** The fields of each question that an endpoint was asked, in their order. */
  async asked(endpoint: EndpointName) {
    return (await this.backend.received(endpoint)).map(({ fields }) => fields);
  }

  /** The fields of the last question, by their names. */
  async lastAsked(endpoint: EndpointName) {
    return Object.fromEntries((await this.asked(endpoint)).at(-1) ?? []);
  }

  /** A toast, message or question that the phone shows over its pages. */
  shown(text: string) {
    return this.page.getByText(text, { exact: true });
  }
}

export const test = base.extend<{ phone: Phone }>({
  phone: async ({ page, context }, use) => {
    const backend = await TestBackend.open(context.request);
    await use(new Phone(page, backend));
  },
});

export { expect };
