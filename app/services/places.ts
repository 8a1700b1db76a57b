import { change, type Page, post } from './endpoint.ts';

/** An owner unit: the customer site at which hardware is installed. */
export interface Unit {
  /** The unit's name; "全部" stands for all units. */
  label: string;
  /** The unit's id; empty for all units. */
  value: string;
  subCenterCode?: string;
  /** 0 regular unit, 1 small place (shops and households). */
  unitFlag?: number;
  /** 3, as number or text, marks a hosted unit. */
  enterpriseUnitServiceModel?: number | string;
  /** What the caller of the picker wanted the unit for. */
  type?: string;
}

export interface Building {
  /** Empty: no building. */
  buildId: string;
  buildName: string;
}

export interface Floor {
  floorId: string;
  floorName: string;
}

export interface FloorPlan {
  /** File name of the floor's plan picture. */
  floorAreaImg?: string;
  unitId?: string;
}

/** A shop or residence of a small place. */
export interface Location {
  locationId: string;
  /** 2 shop, 1 residence used by its owner, 3 rented residence. */
  projectType: number | string;
  locationName: string;
  locationAddress: string;
  /** The householder. */
  userName?: string;
  phone?: string;
}

/** A coordinate as it stands in forms and requests; the empty text while there is no point. */
export type Coordinate = number | string;

/** On the floor's plan picture: pixels times 1000, from its lower left corner. */
export interface PlanPoint {
  longitude: Coordinate;
  latitude: Coordinate;
}

/** On the indoor map. */
export interface MapPoint {
  mapx: Coordinate;
  mapy: Coordinate;
}

export const places = {
  units: post<{ status: '0,1,9'; orgCode: string; unitName?: string }, Unit[]>(
    'qrpkurl',
    '/toolUnit/getBaseInfoByOrgCode',
  ),
  unitMapType: post<{ unitId: string }, number>('qrpkurl', '/changeUnit/getUnitMapType'),
  buildings: post<
    { pageNo: 1; pageSize: 10000; status: 0; buildName: string; unitId: string },
    Page<Building>
  >('bfUrl', '/toolBuild/getPageList'),
  floors: post<
    {
      pageNo: 1;
      pageSize: 10000;
      status: 0;
      unitId: string;
      buildId: string;
      floorName: string;
    },
    Page<Floor>
  >('bfUrl', '/toolFloor/getPageList'),
  /** No data: the floor isn't known. */
  floor: post<{ floorId: string }, FloorPlan | undefined>('qrpkurl', '/toolFloor/getByFloorId'),
  floorOfBuilding: post<{ buildId: string; floorId: string }, unknown>(
    'qrpkurl',
    '/changeFloor/getByBuildId',
  ),
  addBuilding: change<
    {
      longitude: Coordinate;
      latitude: Coordinate;
      unitId: string;
      outFlag: number;
      buildName: string;
    },
    Building
  >('qrpkurl', '/changeBuild/add'),
  addFloor: change<
    { buildId: string; floorFlag: string; unitId: string; floorName: string; floorNo: string },
    Floor
  >('qrpkurl', '/toolFloor/addWithFloorImg'),
  locations: post<
    { locationName: string; unitId: string; pageNo: 1; pageSize: 99999 },
    Page<Location>
  >('url', '/hardware/findLocation'),
  location: post<{ locationId: string }, Location>('qrpkurl', '/changeLocation/getByLocationId'),
  addLocation: change<
    {
      unitId: string;
      projectType: number;
      createUserId: string;
      createUserName: string;
      locationName: string;
      locationAddress: string;
      userName: string;
      phone: string;
    },
    Location
  >('qrpkurl', '/changeLocation/add'),
};
