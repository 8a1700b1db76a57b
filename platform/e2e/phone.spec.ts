/*
 * Checks what the platform makes of a phone's abilities: photos, the camera, the scanner,
 * protected storage, the date picker, push messages and toasts. Many bridge calls here settle only
 * after the user has done something, so a test starts them without awaiting, acts on the outer
 * page, and awaits the result last. File choosers follow the same pattern: the wait for one begins
 * before the step that opens it, or the event could be missed. Two tests stop the browser's clock
 * or replace a storage method to reach states that are hard to get by chance.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { App, expect, test } from './fixture.ts';

// The fake device stands in for a camera, and the permission granted here keeps the browser from
// asking. Without `CHROME_PATH` the path is undefined and Playwright takes its own browser.
test.use({
  permissions: ['camera'],
  launchOptions: {
    executablePath: process.env.CHROME_PATH,
    args: ['--use-fake-device-for-media-stream'],
  },
});

/** A JPEG picture that is stored lying on its side, as phones do, with a note how to turn it. */
async function lyingPhoto(page: import('@playwright/test').Frame): Promise<Buffer> {
  const address = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    canvas.width = 3000;
    canvas.height = 1500;
    canvas.getContext('2d')!.fillRect(0, 0, 1500, 1500);
    return canvas.toDataURL('image/jpeg');
  });
  // The picture's data follow the comma of the data address; what stands before it is only the
  // type and the encoding.
  const jpeg = Buffer.from(address.split(',')[1]!, 'base64');
  const turned = Buffer.from(
    'ffe1002245786966000049492a00080000000100120103000100000006000000' + '00000000',
    'hex',
  );
  // The note has to come right after the first two bytes, which mark the start of a JPEG; the rest
  // of the picture follows unchanged.
  return Buffer.concat([jpeg.subarray(0, 2), turned, jpeg.subarray(2)]);
}

test('a photo from the library comes upright, at most 2,000 pixels long', async ({ app }) => {
  const root = await app.open('root');
  const buffer = await lyingPhoto(root);
  const choosing = app.page.waitForEvent('filechooser');
  // Not awaited here, for `pickPhoto` waits for the file that is handed over further down.
  const size = root.evaluate(async () => {
    const address = (await bridge.pickPhoto('library'))!;
    const picture = new Image();
    picture.src = address;
    await picture.decode();
    return [picture.naturalWidth, picture.naturalHeight];
  });
  await (await choosing).setFiles({ name: 'a.jpg', mimeType: 'image/jpeg', buffer });
  // Stored as 3000 by 1500, the picture stands upright as 1500 by 3000. Shrinking the long side to
  // 2000 is a factor of 2/3, which makes the short side 1000.
  expect(await size).toEqual([1000, 2000]);
});

test('a photo from the camera can be taken again before it is used', async ({ app }) => {
  const root = await app.open('root');
  const photo = root.evaluate(() => bridge.pickPhoto('camera'));
  // A video has no width until its first data are there. Only then is there a picture to take.
  await expect
    .poll(() => app.page.locator('video').evaluate(video => (video as HTMLVideoElement).videoWidth))
    .toBeGreaterThan(0);
  await app.page.getByLabel('拍照').click();
  await app.page.getByText('重拍').click();
  await app.page.getByLabel('拍照').click();
  await app.page.getByText('使用照片').click();
  expect(await photo).toMatch(/^blob:/);
  // Using the photo must also remove the camera view.
  await expect(app.page.locator('video')).toHaveCount(0);
});

test('the scanner reads QR codes and barcodes from pictures, takes typing, and can be closed', async ({
  app,
}) => {
  const wasm = createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm');
  // The writer gets its WebAssembly from the installed package, so it need not fetch it over the
  // network.
  const wasmBinary = (await readFile(wasm)).buffer as ArrayBuffer;
  prepareZXingModule({ overrides: { wasmBinary } });
  const root = await app.open('root');
  // Returns the open promise, which settles when a code is read or typed, or the scanner is
  // closed.
  const scan = () => root.evaluate(() => bridge.scanner.open({ album: true, frame: true }));

  for (const format of ['QRCode', 'Code128'] as const) {
    const { image } = await writeBarcode('867012345678901', { format, scale: 4 });
    const scanned = scan();
    const choosing = app.page.waitForEvent('filechooser');
    await app.page.getByText('相册').click();
    await (await choosing).setFiles({
      name: 'code.png',
      mimeType: 'image/png',
      buffer: Buffer.from(await image!.arrayBuffer()),
    });
    expect(await scanned).toEqual({ eventType: 'success', content: '867012345678901' });
  }

  const typed = scan();
  // The blanks around the code are there on purpose: the result must come without them.
  await app.page.getByPlaceholder('手动输入编码').fill(' 86701 ');
  await app.page.keyboard.press('Enter');
  expect(await typed).toEqual({ eventType: 'success', content: '86701' });

  const closed = scan();
  await app.page.getByLabel('关闭').click();
  expect(await closed).toEqual({ eventType: 'cancel' });
});

test('a secret outlives the app, and lies nowhere in clear', async ({ app }) => {
  const before = await app.open('root');
  await before.evaluate(() => bridge.protectedStore.set('password', 'geheim-密码'));
  // The reload throws away what the pages held in memory, so the password can only come from
  // lasting storage.
  await app.page.reload();
  const root = await app.open('root');
  expect(await root.evaluate(() => bridge.protectedStore.get('password'))).toBe('geheim-密码');
  expect(await root.evaluate(() => bridge.protectedStore.get('other'))).toBeUndefined();

  // Collects what the browser keeps for this origin: `localStorage` as one text, then each record
  // of each IndexedDB store.
  const kept = await app.page.evaluate(async () => {
    // IndexedDB answers through events; this turns a request into a promise that can be awaited.
    const done = <T>(request: IDBRequest<T>) =>
      new Promise<T>(resolve => {
        request.onsuccess = () => resolve(request.result);
      });
    const found: unknown[] = [JSON.stringify(localStorage)];
    for (const { name } of await indexedDB.databases()) {
      const database = await done(indexedDB.open(name!));
      for (const store of database.objectStoreNames) {
        found.push(...(await done(database.transaction(store).objectStore(store).getAll())));
      }
    }
    // Makes any stored value searchable. Buffers are read as text, so that a password kept there
    // as plain bytes would show, and objects are taken apart down to their values.
    const text = (value: unknown): string => {
      if (value instanceof CryptoKey) return `key, extractable: ${value.extractable}`;
      if (value instanceof ArrayBuffer) return new TextDecoder().decode(value);
      return value instanceof Object && !ArrayBuffer.isView(value)
        ? Object.values(value).map(text).join()
        : String(value);
    };
    return found.map(text);
  });
  // `toContain` on a list asks for an entry equal to this text, so the key must be a record of its
  // own, and one that scripts can't export.
  expect(kept).toContain('key, extractable: false');
  // One entry is the text of `localStorage`, so the databases hold two records, the key being one
  // of them. The exact count makes sure the search didn't look into empty stores.
  expect(kept.length).toBe(3);
  expect(kept.join()).not.toContain('geheim');
});

test('the date picker keeps to its range', async ({ app }) => {
  const root = await app.open('root');
  const pick = (start: string) =>
    root.evaluate(
      start =>
        bridge.pickDate({ title: '选择日期', min: '2018-03-31 00:00', max: '2026-2-9 9:5', start }),
      start,
    );
  // The limits work from the year down. 2030-01-01 is held to the year 2026, where January 1 is
  // allowed and stays. 2018-01-01 keeps its year, but the month rises to 3 and the day to 31.
  for (const [start, date] of [
    ['2024-02-29', { year: 2024, month: 2, day: 29 }],
    ['2030-01-01', { year: 2026, month: 1, day: 1 }],
    ['2018-01-01', { year: 2018, month: 3, day: 31 }],
  ] as const) {
    const picked = pick(start);
    await app.page.getByText('确定').click();
    expect(await picked).toEqual(date);
  }

  const turned = pick('2024-02-29');
  const year = app.page.getByText('2026年');
  // Where the phone enlarges texts, a year stays on its line: the next ones follow closely.
  const lines = await year.evaluate(button => {
    document.documentElement.style.setProperty('text-size-adjust', '180%');
    const text = document.createRange();
    text.selectNodeContents(button);
    // A range over a text gives one rectangle for each line the text takes, so 1 means it did not
    // wrap.
    return text.getClientRects().length;
  });
  expect(lines).toBe(1);
  // With the year 2026 February is still allowed, but its days end at 9. The 29 chosen before has
  // to fall to 9, and a 10 must not be offered.
  await year.click();
  await expect(app.page.getByText('10日')).toHaveCount(0);
  await app.page.getByText('确定').click();
  expect(await turned).toEqual({ year: 2026, month: 2, day: 9 });
});

test('photos lie under frames that open later, and the back key puts them away', async ({
  app,
}) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    const pictures = [
      'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>',
    ];
    bridge.photoViewer.open({ pictures, background: '#000', onTap: () => hear('tap') });
    // Opened after the photos, the bar must lie over them in the top 60 pixels of the screen.
    bridge.openFrame({ name: 'bar', page: 'bar', place: { height: 60 } });
  });
  const bar = await app.open('bar');
  await bar.evaluate(() => document.addEventListener('click', () => hear('bar')));
  const picture = app.page.locator('.photos img');
  const width = async () => (await picture.boundingBox())!.width;
  // The first click, at a height of 30, belongs to the bar; the second, at 400, belongs to the
  // photo below it.
  await app.page.mouse.click(200, 30);
  await app.page.mouse.click(200, 400);
  await expect.poll(() => root.evaluate(() => heard)).toEqual(['tap']);
  expect(await bar.evaluate(() => heard)).toEqual(['bar']);
  // A double click enlarges the photo from the 390 pixels of the screen, and a second one brings
  // it back.
  await app.page.mouse.dblclick(200, 400);
  expect(await width()).toBeGreaterThan(900);
  await app.page.mouse.dblclick(200, 400);
  expect(await width()).toBe(390);
  await app.page.keyboard.press('Escape');
  await expect(picture).toHaveCount(0);
  expect(await app.names()).toEqual(['root', 'bar']);
  // Still a single tap: neither the double clicks nor the closing may be told as one.
  expect(await root.evaluate(() => heard)).toEqual(['tap']);
});

test('a photo is enlarged where it was tapped, and stays in sight when the phone is turned', async ({
  app,
}) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    const pictures = [
      'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>',
    ];
    bridge.photoViewer.open({ pictures, background: '#000' });
  });
  const picture = app.page.locator('.photos img');
  const edges = async () => {
    const { x, y, width, height } = (await picture.boundingBox())!;
    return [x + width, y + height].map(Math.round);
  };
  // The locator waits until the window has slid in.
  await picture.dblclick({ position: { x: 390 - 1, y: 844 - 1 } });
  // The tapped point stays where it is and its distance to the edges grows from 1 to 3: 389 + 3 =
  // 392 and 843 + 3 = 846.
  expect(await edges()).toEqual([392, 846]);
  await app.page.setViewportSize({ width: 844, height: 390 });
  // The bottom edge must come to lie on that of the turned screen, now 390 high, so that no gap
  // opens below the picture.
  await expect.poll(async () => (await edges())[1]).toBe(390);
});

test('the app goes to the background as it is, and ends for good', async ({ app }) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    hear('kept');
    // The fixture's back end sends one message to each listener. It arrives as the text that was
    // sent, not as a parsed object.
    bridge.push.onMessage(hear);
    bridge.toLauncher();
  });
  // The back key on the launcher must not bring the browser away from the app, or its button below
  // could not be found.
  await app.page.goBack();
  await app.page.getByRole('button', { name: '试验' }).click();
  await expect.poll(() => root.evaluate(() => heard)).toEqual(['kept', '{"n":1}']);
  await root.evaluate(() => bridge.closeApp());
  // Unlike `toLauncher`, this removes the pages, so the next start gets a new root page whose list
  // is empty.
  expect(await app.names()).toEqual([]);
  await app.page.getByRole('button', { name: '试验' }).click();
  expect(await (await app.open('root')).evaluate(() => heard)).toEqual([]);
});

test('each tab keeps its own values, also when the browser has no room for them', async ({
  app,
  address,
}) => {
  const root = await app.open('root');
  await root.evaluate(() => bridge.store.set('user', 'first'));
  const tab = new App(await app.page.context().newPage());
  // Runs before the scripts of each document in this tab, so the platform never gets to store
  // anything there. The first tab is not touched.
  await tab.page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
  });
  await tab.page.goto(address);
  const other = await tab.open('root');
  // A new tab starts out with the values the other one left behind.
  expect(await other.evaluate(() => bridge.store.get('user'))).toBe('first');
  await other.evaluate(() => bridge.store.set('user', 'second'));
  await root.evaluate(() => bridge.store.remove('user'));
  // The value could not be stored, so the tab has to remember it by itself. Removing it in the
  // first tab must not reach this one.
  expect(await other.evaluate(() => bridge.store.get('user'))).toBe('second');
  expect(await root.evaluate(() => bridge.store.get('user'))).toBeUndefined();
});

test('a plain toast is a text alone, in the middle of the screen, for two seconds', async ({
  app,
}) => {
  const root = await app.open('root');
  await app.page.clock.install({ time: 0 });
  await app.page.clock.pauseAt(1_000_000);
  await root.evaluate(() => bridge.showToast({ kind: 'plain', title: '请选择楼栋' }));
  const toast = app.page.getByRole('status');
  // A list of one text also demands that there is just one `span`.
  await expect(toast.locator('span')).toHaveText(['请选择楼栋']);
  const { y, height } = (await toast.boundingBox())!;
  // 422 is half of the screen's height of 844; the precision of 0 allows less than half a pixel of
  // difference.
  expect(y + height / 2).toBeCloseTo(422, 0);
  // 1900 milliseconds leave the toast up, and 100 more make the two seconds full.
  await app.page.clock.runFor(1900);
  await expect(toast).toBeVisible();
  await app.page.clock.runFor(100);
  await expect(toast).toBeHidden();
});

test('a toast that waits for a touch outlasts any other, and lets the touch through', async ({
  app,
}) => {
  const root = await app.open('root');
  await root.evaluate(() => {
    document.querySelector('h1')!.addEventListener('click', () => hear('tapped'));
    // `untilTouched` has to outweigh the duration of 100 milliseconds. The three calls after it
    // would each replace or hide an ordinary toast.
    bridge.showToast({ kind: 'fail', title: '结果未知', duration: 100, untilTouched: true });
    bridge.showMessage('网络异常');
    bridge.showToast({ kind: 'loading', title: '加载中' });
    bridge.hideToast();
  });
  const message = app.page.getByText('网络异常');
  await expect(message).toBeVisible();
  // Waiting for the message to go by itself lets far more than 100 milliseconds pass before the
  // toast is checked.
  await expect(message).toBeHidden();
  await expect(app.page.getByText('结果未知')).toBeVisible();
  // One click has two effects: it puts the toast away, and it still reaches the heading of the
  // page.
  await root.locator('h1').click();
  await expect(app.page.getByText('结果未知')).toBeHidden();
  expect(await root.evaluate(() => heard)).toEqual(['tapped']);
});
