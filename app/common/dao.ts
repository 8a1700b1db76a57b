import { endpoints } from '../services/index.ts';
import { call } from './call.ts';
import { type Feedback, silent } from './feedback.ts';
import { stored } from './session.ts';

/*
 * Lookups that fill in what the installer would otherwise pick. They show nothing, whatever comes;
 * a lookup that failed has found nothing.
 */

/** All buildings of a unit; nothing when the service didn't tell. */
const buildings = async (unitId: string, feedback: Partial<Feedback> = silent) => {
  const fields = { pageNo: 1, pageSize: 10000, status: 0, buildName: '', unitId } as const;
  const answer = await call(endpoints.buildings, fields, feedback);
  return answer && (answer.data?.records ?? []);
};

/** All floors of a building; nothing when the service didn't tell. */
const floors = async (unitId: string, buildId: string, feedback: Partial<Feedback> = silent) => {
  const fields = { pageNo: 1, pageSize: 10000, status: 0, unitId, buildId, floorName: '' } as const;
  const answer = await call(endpoints.floors, fields, feedback);
  return answer && (answer.data?.records ?? []);
};

const only = <Row>(rows: Row[] | undefined) => (rows?.length === 1 ? rows[0] : undefined);

/** Gives a row only when there is no choice: exactly one. */
export const Dao = {
  async getNonHostDeviceTypeInfoList() {
    return only((await call(endpoints.deviceSystems, {}, silent))?.data);
  },
  async getDeviceTypeChildren(deviceTypePid: string) {
    const fields = { deviceTypePid, deviceName: '' };
    return only((await call(endpoints.deviceTypes, fields, silent))?.data);
  },
  async findDeviceModel(sourceId: string, deviceTypeId: string) {
    const fields = { brand: '', deviceTypeId, sourceId };
    return only((await call(endpoints.brands, fields, silent))?.data);
  },
  async findNonHostBrandByLike(deviceTypeId: string) {
    const fields = { brand: '', deviceTypeId };
    const data = only((await call(endpoints.nonHostBrands, fields, silent))?.data);
    return data === undefined ? undefined : { type: 'hostBrand' as const, data };
  },
  async findModelLikedateList(brand: string, deviceTypeId: string) {
    const fields = { brand, model: '', deviceTypeId };
    const data = only((await call(endpoints.nonHostModels, fields, silent))?.data);
    return data === undefined ? undefined : { type: 'hotstModel' as const, data };
  },
  getByUnitId: async (unitId: string) => only(await buildings(unitId)),
  getEqmFloor: async (unitId: string, buildId: string) => only(await floors(unitId, buildId)),

  /**
   * Whether records failed their audit. Kinds: 0 all, 1 regular devices, 2 tags, 3 videos. Gives
   * nothing when the service didn't say.
   */
  async auditFailedCount(type: 0 | 1 | 2 | 3) {
    const fields = { type, userId: stored('userId'), orgCode: stored('subCenterCode') };
    const count = (
      await call(endpoints.failedRecordCount, fields, { ...silent, newest: `${type}` })
    )?.data;
    return count === undefined || count === '' ? undefined : Number(count) !== 0;
  },
  async getTransmissionInfoByUnitId(unitId: string) {
    const rows = (await call(endpoints.transmissionDevices, { unitId }, silent))?.data;
    return rows?.length ? rows : undefined;
  },
};

/** Gives whole lists, for a form to choose from; an empty one when nothing was found. */
export const eqmDao = {
  async findSourceIdDeviceType(sourceId: string) {
    const fields = { deviceTypeName: '', sourceId };
    return (await call(endpoints.iotTypes, fields, silent))?.data ?? [];
  },
  async findBranddateList(sourceId: string, deviceTypeId: string) {
    const fields = { brand: '', deviceTypeId, sourceId };
    return (await call(endpoints.brands, fields, silent))?.data ?? [];
  },
  async findDeviceType(brand: string, sourceId: string, deviceTypeId: string) {
    const fields = { brand, model: '', sourceId, deviceTypeId };
    return (await call(endpoints.models, fields, silent))?.data ?? [];
  },
  getByUnitId: buildings,
  getEqmFloor: floors,
  async findLocation(unitId: string) {
    const fields = { locationName: '', unitId, pageNo: 1, pageSize: 99999 } as const;
    return (await call(endpoints.locations, fields, silent))?.data?.records ?? [];
  },
  /** 0: floors have plan pictures; 1: the unit is drawn on the indoor map. */
  async getUnitMapType(unitId: string) {
    return (await call(endpoints.unitMapType, { unitId }, silent))?.data;
  },
  async getByBuildId(buildId: string, floorId: string) {
    return (await call(endpoints.floorOfBuilding, { buildId, floorId }, silent))?.data;
  },
};
