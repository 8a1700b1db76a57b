import type { DataOf, EndpointName } from './index.ts';

/** The names of all fields that the records of the services have as numbers. */
type NumberIn<Data> = Data extends readonly (infer Row)[]
  ? NumberIn<Row>
  : Data extends object
    ? {
        [Name in keyof Data]-?: [Extract<Data[Name], number>] extends [never]
          ? NumberIn<Data[Name]>
          : Name;
      }[keyof Data]
    : never;

type NumberField = { [Name in EndpointName]: NumberIn<DataOf<Name>> }[EndpointName];

/** Counts, measures, and the kinds and states that are told apart by number. */
const numbers: Record<NumberField, true> = {
  total: true,
  length: true,
  floorCount: true,
  hostDeviceCount: true,
  notReviewcount: true,
  reviewCount: true,
  longitude: true,
  latitude: true,
  mapx: true,
  mapy: true,
  videoLongitude: true,
  videoLatitude: true,
  unitFlag: true,
  enterpriseUnitServiceModel: true,
  projectType: true,
  recordStatus: true,
  operationType: true,
  operationModule: true,
  installType: true,
  isCTerminal: true,
  fcRoomRequired: true,
  isVideoCode: true,
  isAerialView: true,
  state: true,
};

/** Nothing is called 0: that is how some services say that there is no name. */
const isName = /(name|model|address)$/i;

/**
 * What a service answered, as the types of this folder say it. Services send codes and names of digits as
 * numbers now and then, and null for what they don't know: here they are texts, and what is null is left out.
 */
export function readAnswer(text: string): unknown {
  return tidy(JSON.parse(keepDigits(text)));
}

/** Long ids and card numbers become texts at once: as numbers they would be rounded. */
function keepDigits(json: string) {
  if (!/\d{16}/.test(json)) return json;
  return json.replace(/"(?:[^"\\]+|\\.)*"|-?\d[\d.eE+-]*/g, part =>
    /^\d{16,}$/.test(part) ? `"${part}"` : part,
  );
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** In place, since thousands of rows can come while the installer types. */
function tidy(value: unknown, field = ''): unknown {
  if (Array.isArray(value)) {
    // Among records, whatever else stands in a list is no row.
    const rows = value.some(isObject) ? value.filter(isObject) : value;
    for (let index = 0; index < rows.length; index++) rows[index] = tidy(rows[index]);
    return rows;
  }
  if (isObject(value)) {
    const record = value as Record<string, unknown>;
    for (const name in record) {
      if (record[name] === null) delete record[name];
      else if (typeof record[name] !== 'string') record[name] = tidy(record[name], name);
    }
    return record;
  }
  if (typeof value !== 'number' || Object.hasOwn(numbers, field) || field === 'data') return value;
  return value === 0 && isName.test(field) ? '' : String(value);
}
