/*
 * Runs `initSymbols` on the packaged icons with a fake `Image` that collects its instances, so the
 * test itself decides when pictures load.
 */
import orvo from 'orvo';
import { expect, test, vi } from 'vitest';
import { deviceIcons } from '../packaged/script/new_gis/gisConfig/deviceIcons.json';
import { initSymbols } from './initSymbols.ts';

test('the packaged icons of devices in their normal state become markers', () => {
  const pictures: { onload?(): void }[] = [];
  class Picture {
    constructor() {
      pictures.push(this);
    }
  }
  vi.stubGlobal('Image', Picture);
  const { normal, ...others } = deviceIcons;
  // Type 1 has a text but no icon: it must get no symbol, so the keys are compared with the
  // untouched `normal`.
  const symbols = initSymbols({ ...others, normal: { ...normal, 1: { text: '无图标' } } }, orvo);
  expect(symbols).toEqual({});

  for (const picture of pictures) picture.onload?.();
  expect(Object.keys(symbols)).toEqual(Object.keys(normal).map(type => `normal_${type}`));
  expect(symbols.normal_19210000).toMatchObject({
    source: `data:image/jpg;base64,${normal['19210000'].icon}`,
    ...{ width: 15, height: 20, offsetX: 7.5, offsetY: 10, opacity: 1, rotation: 0 },
  });
  vi.unstubAllGlobals();
});
