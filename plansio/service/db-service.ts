import { IndoorMapClient, type ResultInfo } from './client.ts';

/** The coordinate system in which the app's map view draws a floor. */
const VIEW_SRID = -2023857;

export interface IndoorMapSettings {
  /** The service's address, without the action that ends the path of each request. */
  address: string;
  /** The access key that goes with every request. */
  key: string;
  /** The admin code of the unit that was chosen last. */
  adminCode?: () => string | null | undefined;
  /** Reads the `data` text of an answer, for a service that encrypts it. */
  decode?: (text: string) => string;
}

let storedAdminCode: IndoorMapSettings['adminCode'];

/** Sets where the indoor-map service is and how it is asked. Call it before the first request. */
export function configureIndoorMap(settings: IndoorMapSettings): void {
  DBService.CONST_Key = settings.key;
  DBService.STATIC_DBService = new IndoorMapClient(settings.address, settings.decode);
  storedAdminCode = settings.adminCode;
}

type Answer<T> = (value: T | undefined, sender: IndoorMapClient) => void;

function ask<T>(
  action: string,
  parameters: Record<string, string | number | null | undefined>,
  read: (result: ResultInfo) => T | undefined,
  callback: Answer<T>,
): void {
  DBService.STATIC_DBService.RequestData(
    'action',
    { key: DBService.CONST_Key, action, ...parameters },
    (result, sender) => {
      if (!result.getValid()) console.error(action, result.getError());
      callback(result.getValid() ? read(result) : undefined, sender);
    },
  );
}

function queryAdminCode(unitId: string, callback: Answer<string>): void {
  ask('queryAdminCode', { unitId }, result => result.getText(), callback);
}

function haveIndoorAreaData(floorId: string, callback: Answer<boolean | null>): void;
function haveIndoorAreaData(
  unitId: string,
  floorId: string,
  callback: Answer<boolean | null>,
): void;
function haveIndoorAreaData(
  ...given: [string, Answer<boolean | null>] | [string, string, Answer<boolean | null>]
): void {
  const [unitId, floorId, callback] = given.length === 3 ? given : [undefined, ...given];
  const parameters = { adminCode: storedAdminCode?.(), unitId, floorId };
  const read = (result: ResultInfo) => {
    const flag = result.getResult() ?? null;
    return flag === null ? null : flag === true;
  };
  ask('haveIndoorAreaData', parameters, read, callback);
}

function queryIndoorAreaExtent(floorId: string, callback: Answer<string>): void {
  const parameters = { adminCode: storedAdminCode?.(), floorId, srid: VIEW_SRID };
  ask('queryIndoorAreaExtent', parameters, result => result.getText(), callback);
}

/**
 * What the app asks the indoor-map service. Each question calls back once; an answer that is
 * not valid gives no value.
 */
export const DBService = {
  configureIndoorMap,
  /** Stands for no real account: it has the form of a key and suits the stand-in service. */
  CONST_Key: '2024-01-indoor-00000000-0000-4000-8000-000000000000',
  STATIC_DBService: /* @__PURE__ */ new IndoorMapClient('/api/v2/indoor-gis-service/indoorMap'),
  /** The admin code of a unit. */
  queryAdminCode,
  /**
   * Whether a floor has indoor area data, asked with or without the unit that it belongs to; null when
   * the service had nothing to say.
   */
  haveIndoorAreaData,
  /** A floor's upper left and lower right corner, as "x y,x y". */
  queryIndoorAreaExtent,
};
