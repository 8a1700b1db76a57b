/** The records that the services hand over and that pages pass on whole, with further fields of their own. */

export interface Centre {
  orgCode: string;
  orgName?: string;
}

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

/** A networked device as the hardware service knows it before it is installed. */
export interface IotDevice {
  /** IMEI or serial number. */
  only_code: string;
  factory?: string;
  /** Code of the maker. */
  from_cmpany: string;
  /** When it last sent something. */
  create_time?: string | number;
  deviceTypePid?: string;
}

export interface Maker {
  factory: string;
  source_id: string;
}

export interface DeviceSystem {
  code: string;
  name: string;
}

export interface DeviceType {
  id: string;
  name: string;
}

export interface IotType {
  deviceTypeCode: string;
  deviceTypeName: string;
  parentid?: string;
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

export interface VideoBrand {
  factory: string;
  sourceId: string;
}

export interface ControlRoom {
  id: string;
  firecontrolroomName: string;
  firecontrolroomAddress?: string;
}

export interface VideoPurpose {
  purpose: string;
  purposeDes: string;
}

export interface VideoModel {
  model: string;
}

/** A shop or residence of a small place. */
export interface Location {
  locationId: string;
  /** 2 shop, 1 residence used by its owner, 3 rented residence. */
  projectType: number | string;
  locationName: string;
  locationAddress: string;
  /** The householder. */
  userName: string;
  phone: string;
}

/** A device that a sensor watches. */
export interface MonitoredObject {
  deviceId: string;
  parentTypeName?: string;
  deviceTypeName?: string;
  brand?: string;
  model?: string;
  buildName?: string;
  floorName?: string;
  deviceAddress?: string;
}

export interface MonitorType {
  parentid: string;
  parentName: string;
  id: string;
  name: string;
}

/** An extra field that a device type asks for. */
export interface DataItem {
  lable: string;
  /** The name under which the value is sent. */
  value: string;
  /** "1": must be filled. */
  required?: string;
  title?: string;
  choice?: { code: string; name: string }[];
}

/** A device on a floor plan. */
export interface FloorDevice {
  deviceId?: string;
  deviceTypeId: string;
  longitude?: number | string;
  latitude?: number | string;
  mapx?: number | string;
  mapy?: number | string;
  parentTypeName?: string;
  deviceTypeName?: string;
  laMake?: string;
  laLoop?: string;
  laPoint?: string;
  buildName?: string;
  deviceAddress?: string;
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

/** A device as the device archive holds it. */
export interface DeviceDetail {
  id: string;
  deviceId: string;
  unitId: string;
  unitName: string;
  sourceId: string;
  /** IMEI or serial number. */
  controlHost: string;
  deviceTypePid: string;
  deviceTypeId: string;
  deviceTypeName: string;
  brand?: string;
  model?: string;
  buildId?: string;
  buildName?: string;
  floorId?: string;
  floorName?: string;
  locationId?: string;
  deviceAddress?: string;
  longitude?: Coordinate;
  latitude?: Coordinate;
  mapx?: Coordinate;
  mapy?: Coordinate;
  airSwitchAcValue?: string;
  monitoringObject?: string;
  monitorBrand?: string;
  monitorModel?: string;
  userName?: string;
  alarmCall?: string;
  cardno?: string;
  cardStartDate?: string;
  cardEndDate?: string;
  manufactureDate?: string;
  create_time?: string;
}

/** What the lists of install records show of a device. */
export interface RecordDevice {
  deviceId?: string;
  deviceTypeName?: string;
  factory?: string;
  laMake?: string;
  laLoop?: string;
  laPoint?: string;
  twoCode?: string;
  buildName?: string;
  floorName?: string;
  deviceAddress?: string;
  controlHost?: string;
}

/** 0 not synced, 1 synced, 2 audit failed. */
export type RecordStatus = 0 | 1 | 2;

interface RecordRow {
  unitName?: string;
  createTime?: string;
  /** 0 added, 1 changed, 2 deleted. */
  operationType?: number;
  /** 1 networked device, 2 device without a host, 3 host device. */
  operationModule?: number;
}

/** An install record as the lists of synced and not-synced records give it. */
export interface InstallRecordRow extends RecordRow, RecordDevice {
  recordId: string;
  recordStatus: RecordStatus;
  unitId: string;
  enterpriseUnitServiceModel?: number | string;
  /** 0 regular unit, 1 small place. */
  isCTerminal?: number;
}

/** An install record as the list of failed audits gives it. */
export interface FailedRecordRow extends RecordRow {
  /** The record's id. */
  id: string;
  recordStatus: RecordStatus;
  unitId?: string;
  enterpriseUnitServiceModel?: number | string;
  installType?: number;
  auditNotes?: string;
  deviceInfo?: RecordDevice;
}
