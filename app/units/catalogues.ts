import { type CallOptions, call } from '../common/call.ts';
import { trimmed } from '../common/helpers/text.ts';
import { stored } from '../common/session.ts';
import { openWindow, pageParam, type WhoseDevices } from '../contracts/index.ts';
import {
  endpoints,
  type FieldsOf,
  type HardwareBrand,
  type HardwareType,
  type Rows,
} from '../services/index.ts';

/** All types or all brands, to choose one from. */
export interface Choices<Row> {
  /** On its tab. */
  title: string;
  /** Asks for those that fit a typed text, where the service searches; otherwise for all. */
  ask(text?: string): Promise<Rows<Row> | undefined>;
  nameOf(row: Row): string | undefined;
  open(row: Row): void;
  /** Said when there are none; the empty text says nothing. */
  empty: string;
}

export interface Catalogue {
  tabs: Choices<object>[];
  /** Who searches for what is typed; without, nothing can be typed. */
  search?: 'service' | 'phone';
  /** Leads to the search for a single device, too. */
  byCode?: boolean;
}

const NONE = '暂无数据';
const newest: CallOptions = { newest: 'catalogue' };

interface Options<Fields> {
  fields?: (text?: string) => Fields;
  /** What the next page is told besides the choice. */
  adds?: () => WhoseDevices;
  empty?: string;
}

const types = ({
  fields = () => ({}),
  adds,
  empty = '',
}: Options<FieldsOf<'hardwareTypes'>> = {}): Choices<HardwareType> => ({
  title: '设备类型选择',
  async ask(text) {
    const found = await call(endpoints.hardwareTypes, fields(text), newest);
    return found && { rows: found.data };
  },
  nameOf: type => type.deviceTypeName,
  open: type => openWindow('eqmlistWin', { ...type, ...adds?.() }),
  empty,
});

const brands = ({
  fields = () => ({}),
  adds,
  empty = '',
}: Options<FieldsOf<'hardwareBrands'>> = {}): Choices<HardwareBrand> => ({
  title: '设备品牌选择',
  async ask(text) {
    const found = await call(endpoints.hardwareBrands, fields(text), newest);
    return found && (found.data ?? {});
  },
  nameOf: brand => brand.brand,
  open: brand => openWindow('eqmBrandlistWin', { ...brand, ...adds?.() }),
  empty,
});

const ofUnit = () => ({ unitId: trimmed(pageParam('mainWin').unitId), isFree: false });
const ofCentre = () => ({ isFree: true });

/** By the page that shows them. */
export const catalogues = {
  mainFrm: {
    search: 'service',
    byCode: true,
    tabs: [
      types({ fields: (deviceName = '') => ({ deviceName }), adds: ofUnit }),
      brands({ fields: brandName => ({ brandName }), adds: ofUnit, empty: NONE }),
    ],
  },
  main: {
    search: 'phone',
    tabs: [
      types(),
      brands({
        fields: () => ({
          subCenterCode: stored('subCenterCode'),
          deviceTypeId: '',
          pageNo: 1,
          pageSize: 1000,
        }),
      }),
    ],
  },
  freeMainFrm: {
    tabs: [types({ adds: ofCentre, empty: NONE }), brands({ adds: ofCentre, empty: NONE })],
  },
  /** The types of a brand: whichever is chosen, devices of both follow. */
  eqmBrandlistFrm: {
    search: 'phone',
    tabs: [{ ...types(), open: openDevices }],
  },
} satisfies Record<string, Catalogue>;

function openDevices(type: HardwareType) {
  const { brand, sourceId, unitId, isFree } = pageParam('eqmBrandlistWin');
  openWindow('eqmDetailListWin', {
    ...type,
    status: 1,
    brand,
    sourceId: trimmed(sourceId),
    unitId: trimmed(unitId),
    isFree,
  });
}
