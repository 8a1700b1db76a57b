/** Of a map server of Baidu's kind: which form its addresses have. */
export interface BaiduAddressOptions {
  url?: string;
  /** 0, 1 or 2; 99 for addresses that the host makes itself. */
  baiduType?: number;
  tileUrlFunction?(x: Column, y: Column, z: number): string | undefined;
}

/** Negative ones are written with an M for the sign. */
type Column = number | string;

const signed = (place: number): Column => (place < 0 ? `M${-place}` : place);

/** @param x counted to the east, `y` to the north, both from the origin of the coordinate system */
export function baiduAddress(options: BaiduAddressOptions, x: number, y: number, z: number) {
  const { url = '', baiduType = 0 } = options;
  const [column, row] = [signed(x), signed(y)];
  switch (baiduType) {
    case 0:
      return `${url}/?qt=tile&x=${column}&y=${row}&z=${z}&styles=pl&udt=20151021&scaler=1&p=1`;
    case 1: {
      const second = Math.floor(Date.now() / 1000) * 1000;
      return `${url}?time=${second}&label=web2D&v=016&level=${z}&x=${column}&y=${row}`;
    }
    case 2:
      return `${url}/u=x=${column};y=${row};z=${z};v=009;type=sate&fm=46&udt=20150504`;
    case 99:
      return options.tileUrlFunction?.(column, row, z);
    default:
      return undefined;
  }
}

export interface VectorTileAddressOptions {
  url?: string;
  layers?: string;
  matrixSet?: string;
  matrixPrefix?: string;
}

/** @param mediaType of the answer; like all values it is sent as it stands */
export function vectorTileAddress(
  { url, layers, matrixSet, matrixPrefix = '' }: VectorTileAddressOptions,
  mediaType: string,
  [z, x, y]: number[],
) {
  const query = {
    REQUEST: 'GetTile',
    SERVICE: 'WMTS',
    VERSION: '1.0.0',
    LAYER: layers,
    STYLE: '',
    TILEMATRIX: `${matrixPrefix}${z}`,
    TILEMATRIXSET: matrixSet,
    FORMAT: mediaType,
    TILECOL: x,
    TILEROW: y,
  };
  const values = Object.entries(query).map(([name, value]) => `${name}=${value ?? ''}`);
  return `${url}?${values.join('&')}`;
}
