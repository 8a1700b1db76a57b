import { Base64Encode } from '../../core/base64-encode';
import { SdkObject } from '../../core/sdk-object';
import { pictureData, readXml } from './load-files';

type Take = (text: string) => void;

/** Pictures as Base64 texts. Of a file that can't be loaded nobody is told. */
export class PictureConverter extends SdkObject {
  /** Gives the picture as a data URL, whatever its format. */
  convertPngToBase64(url: string, take: Take) {
    pictureData(url).then(
      ({ source }) => take(source),
      () => {},
    );
  }

  /** The same: callers count on what stands before the Base64 text. */
  convertPngToBase64NoHeader(url: string, take: Take) {
    this.convertPngToBase64(url, take);
  }

  /** Gives each drawing of a file, before it returns. */
  convertSvgToBase64NoHeader(url: string, take: Take) {
    for (const drawing of drawingsOf(url)) {
      const text = new XMLSerializer().serializeToString(drawing);
      take(Base64Encode.decode(new TextEncoder().encode(text)));
    }
  }
}

function drawingsOf(url: string): Element[] {
  try {
    return [...readXml(url, 'drawing').getElementsByTagName('svg')];
  } catch {
    return [];
  }
}
