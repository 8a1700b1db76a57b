import { get, post } from './endpoint.ts';

export interface VideoBrand {
  factory: string;
  sourceId: string;
}

export interface VideoPurpose {
  purpose: string;
  purposeDes: string;
}

export interface VideoModel {
  model: string;
}

export interface ControlRoom {
  id: string;
  firecontrolroomName: string;
  firecontrolroomAddress?: string;
}

export const video = {
  videoBrands: get<{ deviceName: string }, VideoBrand[]>(
    'qrpkurl',
    '/toolVideo/getVideoRecordConfig',
  ),
  videoPurposes: post<{ sourceId: string }, VideoPurpose[]>('qrpkurl', '/toolVideo/getPurpose'),
  videoModels: post<{ sourceId: string }, VideoModel[]>('qrpkurl', '/toolVideo/getModel'),
  controlRooms: get<{ unitId: string }, ControlRoom[]>('qrpkurl', '/toolRoom/getByUnitId'),
};
