/** Fields that are numbers by nature: counts, measures, and the kinds and states that are told apart by number. */
const numbers = new Set([
  'total',
  'length',
  'floorCount',
  'hostDeviceCount',
  'notReviewcount',
  'reviewCount',
  'longitude',
  'latitude',
  'mapx',
  'mapy',
  'videoLongitude',
  'videoLatitude',
  'unitFlag',
  'enterpriseUnitServiceModel',
  'projectType',
  'recordStatus',
  'operationType',
  'operationModule',
  'installType',
  'isCTerminal',
  'fcRoomRequired',
  'isVideoCode',
  'isAerialView',
  'state',
  // A number that is the whole answer.
  'data',
]);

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

function tidy(value: unknown, field = ''): unknown {
  if (Array.isArray(value)) {
    // Among records, whatever else stands in a list is no row.
    const rows = value.some(isObject) ? value.filter(isObject) : value;
    return rows.map(row => tidy(row));
  }
  if (isObject(value)) {
    const known = Object.entries(value).filter(([, part]) => part !== null);
    return Object.fromEntries(known.map(([name, part]) => [name, tidy(part, name)]));
  }
  if (typeof value !== 'number' || numbers.has(field)) return value;
  return value === 0 && isName.test(field) ? '' : String(value);
}
