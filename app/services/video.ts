import { type Body, change, get, type Page, post } from './endpoint.ts';
import type { Coordinate } from './places.ts';
import type { RecordStatus } from './records.ts';

export interface VideoBrand {
  factory: string;
  sourceId: string;
}

export interface VideoPurpose {
  purpose: string;
  purposeDes: string;
}

export interface VideoModel {
  /** The model's own id, not that of a camera. */
  id?: string;
  model: string;
}

export interface ControlRoom {
  id: string;
  firecontrolroomName: string;
  firecontrolroomAddress?: string;
}

/** What a camera is asked for besides the usual fields, by its brand and purposes: 1 yes, 0 no. */
export interface VideoChoice {
  fcRoomRequired?: number;
  isVideoCode?: number;
  isAerialView?: number;
}

export interface VideoDevice {
  id?: string;
  sourceId?: string;
  factory?: string;
  model?: string;
  /** Its purposes: in lists their names, of a single record their codes, divided by commas. */
  notes?: string;
  /** Where its pictures come from: an address, or a name that its maker knows. */
  videoPath?: string;
  videoCode?: string;
  buildId?: string;
  buildName?: string;
  floorId?: string;
  floorName?: string;
  /** Where it hangs, in words. */
  videoAddress?: string;
  /** On whatever map the unit has. */
  longitude?: Coordinate;
  latitude?: Coordinate;
  /** On the unit's aerial view. */
  videoLongitude?: Coordinate;
  videoLatitude?: Coordinate;
  firecontrolroomId?: string;
  firecontrolroomName?: string;
}

export interface VideoRecord {
  id: string;
  unitId: string;
  unitName?: string;
  createTime?: string;
  recordStatus: RecordStatus;
  auditNotes?: string;
  videoDeviceInfo?: VideoDevice;
}

export interface VideoDetail extends VideoRecord {
  /** Path of the photo; empty when there is none. */
  installAttachment?: string;
}

export const video = {
  videoBrands: get<{ deviceName: string }, VideoBrand[]>(
    'qrpkurl',
    '/toolVideo/getVideoRecordConfig',
  ),
  videoPurposes: post<{ sourceId: string }, VideoPurpose[]>('qrpkurl', '/toolVideo/getPurpose'),
  videoModels: post<{ sourceId: string }, VideoModel[]>('qrpkurl', '/toolVideo/getModel'),
  controlRooms: get<{ unitId: string }, ControlRoom[]>('qrpkurl', '/toolRoom/getByUnitId'),
  /** `purposes`: their codes, divided by commas. */
  videoChoice: post<{ purposes: string; sourceId: string }, VideoChoice>(
    'qrpkurl',
    '/toolVideo/showChoice',
  ),
  videoDetail: get<{ recordId: string }, VideoDetail>(
    'qrpkurl',
    '/iot/getVideoDevideInstallDetail',
  ),
  addVideo: change<Body, unknown>('qrpkurl', '/iot/addVideoDevice'),
  updateVideo: change<Body, unknown>('qrpkurl', '/iot/updateVideoDevice'),
  videoRecords: post<
    {
      clientCode: 1;
      isPoint: string;
      recordStatus: RecordStatus;
      sourceId: string;
      unitId: string;
      userId: string;
      orgCode: string;
      pageNO: number;
      pageSize: number;
    },
    Page<VideoRecord>
  >('qrpkurl', '/iot/getVideoDevicePage'),
  deleteVideo: change<{ recordId: string; operatorId: string; operatorName: string }, unknown>(
    'qrpkurl',
    '/iot/delVideoDeviceInstallRecord',
  ),
};
