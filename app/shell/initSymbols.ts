import type orvo from 'orvo';
import type { PictureMarkerSymbol } from 'orvo/classes';

/** By device state and type, as `deviceIcons.json` has them. */
type DeviceIcons = Record<string, Record<string, { icon?: string; text?: string }>>;

/**
 * The icons of devices in their normal state as symbols for maps, by "normal_" and the device type.
 * Each is there once its picture has loaded.
 * @param sdk the module that the map was made with: it draws symbols of its own classes only
 */
export function initSymbols(icons: DeviceIcons, sdk: Pick<typeof orvo, 'syms'>) {
  const symbols: Record<string, PictureMarkerSymbol> = {};
  for (const [type, { icon }] of Object.entries(icons.normal ?? {})) {
    if (!icon) continue;
    const picture = new Image();
    picture.onload = () => {
      symbols[`normal_${type}`] = new sdk.syms.Picturemarkersymbol({
        source: picture.src,
        width: 15,
        height: 20,
        offsetX: 7.5,
        offsetY: 10,
      });
    };
    picture.src = `data:image/jpg;base64,${icon}`;
  }
  return symbols;
}
