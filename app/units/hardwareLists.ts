/*
 * Defines the lists of brands, devices, online changes and faults, by the page that shows them. A
 * page calls `ask` for items and `show` to turn each into a row; tapping a row may open the next
 * window. What to ask for comes from the parameters of the page's own window and the stored centre
 * code, so a list works only where that window was opened with them.
 */
import { type CallOptions, call } from '../common/call.ts';
import { type DeviceState, deviceStates, OFFLINE, ONLINE } from '../common/deviceStates.ts';
import { trimmed } from '../common/helpers/text.ts';
import { stored } from '../common/session.ts';
import { openWindow, pageParam } from '../contracts/index.ts';
import { endpoints, type HardwareDevice, type OnlineChange } from '../services/index.ts';

/** What the hardware service lists, and what a row of it shows. */
export interface HardwareList<Item> {
  heading?: string;
  search?: { placeholder: string; atButton?: boolean };
  /** Asks for the first rows; at first, without a text. */
  ask(pageSize: number, options: CallOptions, text?: string): Promise<Item[] | undefined>;
  /** Nothing: the item isn't shown. */
  show(item: Item): Row | undefined;
}

/**
 * Every part is optional: the log rows have no title and nothing to open.
 */
export interface Row {
  title?: string;
  lines?: [label: string, value: unknown][];
  state?: DeviceState;
  /** Beside the state. */
  note?: string;
  open?(): void;
}

/** Each list knows its own items; the page that shows them needn't. */
const list = <Item>(row: HardwareList<Item>): HardwareList<unknown> => row;

/** By the page that shows them. */
export const hardwareLists = {
  /** The brands of a type: whichever is chosen, devices of both follow. */
  eqmlistFrm: list({
    search: { placeholder: '请输入搜索内容' },
    // At first no text is given, and the empty brand is sent.
    async ask(pageSize, options, brand = '') {
      const { deviceTypeId, unitId } = pageParam('eqmlistWin');
      const subCenterCode = stored('subCenterCode');
      // The page number stays 1: more rows come by asking again with a larger `pageSize`, not by
      // asking for page 2.
      const fields = { deviceTypeId, subCenterCode, brand, pageNo: 1, pageSize, unitId } as const;
      const found = await call(endpoints.hardwareBrands, fields, options);
      // Keeps two cases apart: undefined when the call gave nothing, an empty list when it
      // answered without rows.
      return found && (found.data?.rows ?? []);
    },
    show: brand => ({
      title: brand.brand ?? '',
      open() {
        const { deviceTypeId, deviceTypeName, unitId, isFree } = pageParam('eqmlistWin');
        // The brand is spread first, so the fields after it win over any of the same name. Status
        // 0 makes the next window take the brand as its title.
        openWindow('eqmDetailListWin', {
          ...brand,
          subCenterCode: stored('subCenterCode').trim(),
          deviceTypeId: trimmed(deviceTypeId),
          status: 0,
          deviceTypeName,
          unitId,
          isFree,
        });
      },
    }),
  }),

  eqmDetailListFrm: list({
    search: { placeholder: '请输入设备唯一编码', atButton: true },
    async ask(pageSize, options, code) {
      const found = await askDevices(pageSize, options, code);
      return found && (found.data?.rows ?? []);
    },
    show: ({ id, deviceName, model, controlHost }: HardwareDevice) => ({
      title: deviceName ?? '',
      lines: [
        ['型号:', model],
        ['ID/SN/序列号:', controlHost],
      ],
      open: () =>
        openWindow('eqmDetailsWin', { id: id.trim(), deviceTypeName: deviceName?.trim() }),
    }),
  }),

  eqmHisDetailpageFrm: list({
    heading: '30天内设备离在线记录',
    async ask(pageSize, options) {
      const { deviceId } = pageParam('eqmHisDetailpageWin');
      const found = await call(endpoints.onlineLog, { pageNum: 1, pageSize, deviceId }, options);
      return found && (found.data ?? []);
    },
    show: showChange,
  }),

  eqmDurationFrm: list({
    heading: '30天内设备异常记录',
    async ask(pageSize, options) {
      const { deviceId, unitId } = pageParam('eqmDurationWin');
      const fields = { pageNum: 1, pageSize, deviceId, unitId } as const;
      const found = await call(endpoints.abnormalLog, fields, options);
      return found && (found.data ?? []);
    },
    // The empty labels leave just the time and the description.
    show: ({ create_time, fault_describe }) => ({
      lines: [
        ['', create_time],
        ['', fault_describe],
      ],
    }),
  }),
};

/** Those of a unit, or of the whole operation centre. */
function askDevices(pageSize: number, options: CallOptions, code?: string) {
  const { deviceTypeId, brand, sourceId, unitId, isFree } = pageParam('eqmDetailListWin');
  const subCenterCode = stored('subCenterCode');
  const page = { pageNo: 1, pageSize } as const;
  // Only an explicit false asks for a unit's devices; a missing `isFree` leads to the centre's.
  if (isFree === false) {
    const fields = { deviceTypeId, subCenterCode, sourceId, ...page, controlHost: code, unitId };
    return call(endpoints.devicesOfUnit, fields, options);
  }
  // This endpoint has its own field names: the centre code goes as `operationOrgId`, the type as
  // `type` and the typed code as `serialNumber`, empty when there is none. It gets the brand,
  // where the other gets `sourceId` and the unit.
  const kind = { operationOrgId: subCenterCode, brand, type: deviceTypeId };
  return call(endpoints.devicesOfCentre, { ...kind, serialNumber: code ?? '', ...page }, options);
}

/** What is neither "online" nor "offline" isn't shown. */
function showChange({ online_state, state_time, offline_time }: OnlineChange): Row | undefined {
  const lines: Row['lines'] = [['', state_time]];
  // The states are compared as strings, so a numeric 1 would not match. Any value but '1' and '0'
  // falls through to undefined, which drops the row.
  if (online_state === '1') return { lines, state: deviceStates.get(ONLINE) };
  if (online_state === '0')
    return { lines, state: deviceStates.get(OFFLINE), note: offline_time || '-' };
}
