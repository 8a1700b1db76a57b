import { type Body, change, get, type Page, post } from './endpoint.ts';
import type { MapPoint } from './places.ts';

/** 0 not synced, 1 synced, 2 audit failed. */
export type RecordStatus = 0 | 1 | 2;

/** What the lists of install records show of a device. */
export interface RecordDevice extends Partial<MapPoint> {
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

export const records = {
  addInstallRecord: change<Body, unknown>('qrpkurl', '/iot/addInstallRecord', {
    repeated: '该设备已被登记安装',
  }),
  /** Registers as many devices as `installCount` says, and gives them. */
  batchAddInstallRecord: change<Body, { deviceId: string }[]>(
    'qrpkurl',
    '/iot/batchAddInstallRecord',
  ),
  updateInstallRecord: change<Body, unknown>('qrpkurl', '/iot/updateInstallRecord'),
  deleteInstallRecord: change<{ recordId: string; userId: string; userName: string }, unknown>(
    'qrpkurl',
    '/iot/logicDeleteByRecordId',
  ),
  installRecords: post<
    {
      userId: string;
      recordStatus: number;
      operationModule: string;
      isPoint: string;
      controlHost: string;
      unitId: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<InstallRecordRow>
  >('qrpkurl', '/iot/findInstallRecordIn24H'),
  failedRecords: post<
    {
      orgCode: string;
      unitId: string;
      type: 1;
      userId: string;
      operationModule: string;
      isPoint: string;
      controlHost: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<FailedRecordRow>
  >('qrpkurl', '/iot/getAuditFailedPage'),
  /** `type`: 0 all, 1 regular devices, 2 tags, 3 videos. */
  failedRecordCount: get<{ type: number; userId: string; orgCode: string }, number | string>(
    'qrpkurl',
    '/iot/auditFailedCount',
  ),
  recordedHosts: post<
    {
      recordStatus: number;
      controlHost: string;
      userId: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<string>
  >('qrpkurl', '/iot/getAllControlHost'),
  /** Paths joined by commas. */
  recordPhotos: get<{ installId: string }, string>('qrpkurl', '/iot/getInstallPicture'),
  addPhoto: post<{ unitId: string }, string>('qrpkurl', '/iot/addAttachment'),
  deletePhoto: post<{ fileUrl: string }, unknown>('qrpkurl', '/iot/deleteAttachment'),
};
