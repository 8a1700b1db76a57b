import { bridge } from 'platform';

/** What the app keeps on the phone, by the key that every page uses. */
type StoreKey =
  | 'usename'
  | 'userId'
  | 'subCenterCode'
  | 'orgName'
  | 'deviceIcons'
  | 'gisConfig'
  | 'eqmUnitId'
  | 'eqmDataStr'
  | 'smaUnitId'
  | 'smaDataStr'
  /** Alarms whose device was taken. */
  | 'takenAlarms'
  | 'STATIC_AdminCode'
  /** The unit that `STATIC_AdminCode` belongs to. */
  | 'STATIC_AdminCodeUnit';

/** A stored value; the empty text when there is none. */
export const stored = (key: StoreKey) => bridge.store.get(key) ?? '';

export const store = (key: StoreKey, value: string) => bridge.store.set(key, value);
