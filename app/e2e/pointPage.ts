import type { PointRequest } from '../contracts/index.ts';
import { Opener } from './opener.ts';
import { expect, type Phone } from './phone.ts';

/** The page on which a device is marked on its floor, or a camera on its unit's aerial view. */
export class PointPage {
  readonly screen = this.phone.screen(this.window.replace('Win', 'Frm'));
  readonly map = this.screen.locator('.map');
  readonly confirm = this.screen.getByRole('button', { name: '确认标点' });
  readonly panel = this.screen.getByRole('status');
  private readonly opener = new Opener(this.phone);

  constructor(
    private readonly phone: Phone,
    private readonly window:
      | 'eqmGisPointWin'
      | 'eqmMarkPointWin'
      | 'aerialViewWin' = 'eqmGisPointWin',
  ) {}

  /** Marks a point, by default in the middle of the map, and hands it back. */
  async mark(position?: { x: number; y: number }) {
    // Until the ground shows, a tap on the map means nothing.
    await expect(this.confirm).toBeEnabled();
    await this.map.locator('canvas').first().click({ position });
    await this.confirm.click();
  }

  /** Opens for the ground floor of a unit with plan pictures: 800 × 600 pixels. */
  async open(request: Partial<PointRequest> = {}) {
    await this.opener.takes(['addNewMonitorPointChangeRolad'], ['eqmGisPointFrm']);
    const window = this.window as 'eqmGisPointWin';
    await this.opener.open(window, {
      winName: Opener.window,
      frmName: Opener.frame,
      buildName: 'A座',
      floorName: '1层',
      floorId: '1001-1-2',
      longitude: '',
      latitude: '',
      imgUrl: '/image/floorImage/1001-1-2.jpg',
      unitId: '1001',
      flag: false,
      ...request,
    } as PointRequest);
  }

  /** Opens for the ground floor of a unit on the indoor map: 120 × 80 metres. */
  openIndoors(request: Partial<PointRequest> = {}) {
    const floor = { floorId: '1002-1-2', unitId: '1002', askedBy: Opener.window };
    return this.open({ isVector: true, ...floor, mapx: '', mapy: '', ...request } as PointRequest);
  }

  async openAerialView(imgUrl: string) {
    await this.opener.takes(['setVideoPoint'], []);
    await this.opener.open(
      'aerialViewWin',
      {
        winName: Opener.window,
        frmName: Opener.frame as 'videoDeviceRegistrationFrm',
        buildName: '',
        floorName: '',
        longitude: '',
        latitude: '',
        imgUrl,
        unitId: '1001',
        flag: false,
      },
      'videoInstall/aerialViewWin',
    );
  }

  /** Where the map shows something, as pixels of the page from the map's upper left corner. */
  async drawn() {
    return this.map
      .locator('canvas')
      .first()
      .evaluate((canvas: HTMLCanvasElement) => {
        const { width, height } = canvas;
        const fineness = width / canvas.getBoundingClientRect().width;
        const context = canvas.getContext('2d') as CanvasRenderingContext2D;
        const { data } = context.getImageData(0, 0, width, height);
        const box = { left: width, top: height, right: 0, bottom: 0 };
        for (let y = 0; y < height; y++) {
          for (let x = 0; x < width; x++) {
            if (data[(y * width + x) * 4 + 3] < 128) continue;
            box.left = Math.min(box.left, x);
            box.right = Math.max(box.right, x + 1);
            box.top = Math.min(box.top, y);
            box.bottom = Math.max(box.bottom, y + 1);
          }
        }
        for (const side of ['left', 'top', 'right', 'bottom'] as const) box[side] /= fineness;
        return box;
      });
  }

  /** Waits until the plan shows at a width. */
  async expectWidth(width: number) {
    await expect
      .poll(
        async () => {
          const { left, right } = await this.drawn();
          return Math.abs(right - left - width);
        },
        { timeout: 20_000 },
      )
      .toBeLessThanOrEqual(1);
  }

  async tap(x: number, y: number) {
    await this.map.tap({ position: { x, y } });
  }

  async answer<Point>() {
    await this.confirm.click();
    const [name, point] = await this.opener.answer();
    await expect(this.phone.page.locator(`iframe[name="${this.window}"]`)).toHaveCount(0);
    return { name, point: point as Point };
  }
}
