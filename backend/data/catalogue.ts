/*
 * Holds the fixed lists that devices are described with: types and systems, makers, products,
 * extra form fields, cameras and tags. The lists refer to each other by device type code or by a
 * maker's `sourceId`, so a code changed in one has to be changed in the others. The products
 * without a maker are derived from the device types when the module loads.
 */
import deviceTypes from 'app/packaged/script/new_gis/gisConfig/data.json';
import deviceSystems from 'app/packaged/script/new_gis/gisConfig/device_type.json';
import type { DataItem, TagModel } from 'app/services';

export { deviceSystems, deviceTypes };

/**
 * Gives undefined for an unknown code: `complete` turns that into a refusal, `tagModel` into an
 * empty name.
 */
export const typeOf = (code: string) =>
  deviceTypes.find(({ deviceTypeCode }) => deviceTypeCode === code);

/**
 * Takes the `parentid` of a device type, not the code of the type itself.
 */
export const systemOf = (code: string) => deviceSystems.find(system => system.code === code);

/** Makers of networked devices: code, name, and how their devices' IMEIs begin. */
export const makers = [
  { source_id: 'MS', factory: '明烁电子', imei: '86412005' },
  { source_id: 'AL', factory: '安澜物联', imei: '86270104' },
  { source_id: 'RD', factory: '瑞盾科技', imei: '86533007' },
  { source_id: 'HL', factory: '华砺仪表', imei: '86118802' },
  { source_id: 'YS', factory: '云哨科技', imei: '86905301' },
];

/** Models of one brand for one device type; devices that no maker connects have no `sourceId`. */
export interface Product {
  sourceId: string;
  deviceTypeId: string;
  brand: string;
  models: string[];
}

const product = (
  sourceId: string,
  deviceTypeId: string,
  brand: string,
  ...models: string[]
): Product => ({ sourceId, deviceTypeId, brand, models });

/**
 * A maker can connect devices of more than one brand, so `sourceId` doesn't settle the brand.
 */
const networked = [
  product('MS', '19210000', '明烁', 'MS-YG200', 'MS-YG210', 'MS-YG300'),
  product('MS', '19210000', '安居', 'AJ-1', 'AJ-2'),
  product('MS', '19220000', '明烁', 'MS-WG100'),
  product('MS', '19050000', '明烁', 'MS-DQ4', 'MS-DQ8'),
  product('AL', '19010000', '安澜', 'AL-P10', 'AL-P20'),
  product('AL', '19020000', '安澜', 'AL-P12', 'AL-P22'),
  product('AL', '19030000', '安澜', 'AL-P30'),
  product('AL', '19150000', '安澜', 'AL-S5', 'AL-S6'),
  product('RD', '19050000', '瑞盾', 'RD-E1'),
  product('HL', '19080000', '华砺', 'HL-QG1', 'HL-QG2'),
  product('HL', '19080000', '居安', 'JA-7'),
  product('HL', '19230000', '华砺', 'HL-SB1'),
  product('YS', '19300000', '云哨', 'YS-CT1', 'YS-CT2'),
  product('YS', '19210000', '云哨', 'YS-Y1', 'YS-Y2'),
];

/**
 * Types under 19000000 are left out, as `networked` lists products for those. Each other type gets
 * two brands, with models named after the first four digits of its code: 18010000 gives ZH-1801A,
 * ZH-1801B and TA1801.
 */
const unconnected = deviceTypes
  .filter(({ parentid }) => parentid !== '19000000')
  .flatMap(({ deviceTypeCode: code }) => [
    product('', code, '中恒', `ZH-${code.slice(0, 4)}A`, `ZH-${code.slice(0, 4)}B`),
    product('', code, '安和消防', `TA${code.slice(0, 4)}`),
  ]);

export const products = [...networked, ...unconnected];

/** Which type of device each type of sensor watches. */
export const monitoredTypes: Record<string, string> = {
  19010000: '03030000',
  19020000: '06010000',
  19030000: '06020000',
};

/**
 * `value` is the name of the field and `required` is text, 1 or 0. The key is spelled `lable`
 * throughout, so a corrected spelling here alone would not be found.
 */
const madeOn = { lable: '生产日期', value: 'manufactureDate', required: '0' };
const inUseSince = {
  lable: '启用日期',
  value: 'enableDate',
  required: '1',
  title: '请选择启用日期',
};

/** What a device type asks for besides the usual fields. */
export const dataItems: Record<string, DataItem[]> = {
  '03030000': [
    { lable: '额定功率(kW)', value: 'ratedPower', required: '1', title: '请输入水泵额定功率' },
    inUseSince,
    madeOn,
  ],
  '06010000': [
    {
      lable: '栓口口径',
      value: 'caliber',
      required: '0',
      choice: [
        { code: '1', name: 'DN50' },
        { code: '2', name: 'DN65' },
        { code: '3', name: 'DN80' },
      ],
    },
    { lable: '通道号', value: 'channelNum', required: '1' },
    inUseSince,
    madeOn,
    { lable: '备注', value: 'remark', required: '0' },
  ],
  '17010000': [{ lable: '通道号', value: 'channelNum', required: '1' }],
  '18010000': [{ lable: '充装量(kg)', value: 'capacity', required: '1' }, madeOn],
};

export const videoBrands = [
  { factory: '视安', sourceId: 'SA', deviceName: '网络摄像机' },
  { factory: '天目', sourceId: 'TM', deviceName: '网络摄像机' },
  { factory: '鹰瞳', sourceId: 'YT', deviceName: '网络摄像机' },
  { factory: '澄观云', sourceId: 'yingsy', deviceName: '网络摄像机' },
  { factory: '衡目', sourceId: 'hkws', deviceName: '网络摄像机' },
];

/**
 * YT has no entry, so looking up its models gives undefined.
 */
export const videoModels: Record<string, string[]> = {
  SA: ['SA-IPC200', 'SA-IPC400', 'SA-NVR16'],
  TM: ['TM-D2'],
  yingsy: ['CG-C6', 'CG-C8'],
  hkws: ['HM-B20'],
};

const purposes = ['消控室值守', '消防通道占用', '烟火识别', '电动车进楼'];

/**
 * The code of a purpose is its place in the list, counted from 1. Cameras keep these codes in
 * `notes`, so a new purpose belongs at the end. YT offers none.
 */
export const videoPurposes = (sourceId: string) =>
  sourceId === 'YT'
    ? []
    : purposes.map((purposeDes, index) => ({ purpose: String(index + 1), purposeDes }));

/**
 * The model also serves as id and must be unique. Its last digits give the length: YS-B12 has 12,
 * and a model that doesn't end in a digit would get 0.
 */
const tagModel = (type: 1 | 2, deviceTypeId: string, brand: string, model: string) => ({
  id: model,
  type,
  viewTypeInfo: `${brand} ${model}`,
  deviceTypeId,
  deviceTypeName: typeOf(deviceTypeId)?.deviceTypeName ?? '',
  brand,
  model,
  length: Number(/\d+$/.exec(model)),
});

/** 1 for patrols, 2 as labels of devices. */
export const tagModels: (TagModel & { type: 1 | 2 })[] = [
  tagModel(1, '06010000', '云哨', 'YS-B12'),
  tagModel(1, '18010000', '云哨', 'YS-B8'),
  tagModel(2, '18010000', '明烁', 'MS-L12'),
  tagModel(2, '06010000', '明烁', 'MS-L6'),
];
