import type { MapPoint, MonitoredObject, PlanPoint } from '../services/index.ts';
import type { Answers, FrameOffering, TakesBrandAndModel, TakesPlanPoint } from './answers.ts';
import type { WindowParams } from './index.ts';

export interface PointWindows {
  monitorSelectWin: MonitoredObjectRequest;
  addNewMonitorWin: MonitoredObjectRequest;
  eqmGisPointWin: PointRequest;
  eqmMarkPointWin: PlanPointRequest;
}

export interface PointFrames {
  addNewMonitorFrm: TakesBrandAndModel &
    TakesPlanPoint &
    Pick<Answers, 'addNewMonitorPointMapRolad'>;
  monitorSelectFrm: { reload(): void };
}

export interface PointEvents {
  eqmGisPointFrm: MapPoint & Asker;
  monitorSelect: MonitoredObject & Asker;
  addNewMonitorPoint: PlanPoint & MapPoint;
}

/** Events reach every page: only the window named here takes the answer. */
export interface Asker {
  askedBy?: string;
}

export interface MonitoredObjectRequest extends PlanPoint, MapPoint {
  unitId: string;
  deviceTypePid?: string;
  /** The sensor's type. */
  deviceTypeId: string;
  buildId: string;
  floorId: string;
  deviceAddress: string;
  /** The device linked so far. */
  monitoringObject: string;
  /** The form's window. */
  winName: keyof WindowParams;
}

/** Marking a point: on a picture, or on the indoor map with one of two ways to answer. */
export type PointRequest = PlanPointRequest | MapPointRequest | ModelPointRequest;

interface PointQuestion {
  unitId: string;
  floorId?: string;
  floorName: string;
  buildName: string;
  /** The device being edited. */
  deviceId?: string;
  /** A tap on another device shows what it is, instead of moving the point. */
  flag: boolean;
  /** To look at only. */
  updateViewFlag?: boolean;
}

/** How a form takes a point on a picture: that of a floor, or of a camera on the unit's aerial view. */
export type PointTaker = 'addNewMonitorPointChangeRolad' | 'setVideoPoint';

export interface PlanPointRequest<Name extends PointTaker = 'addNewMonitorPointChangeRolad'>
  extends PointQuestion,
    PlanPoint {
  isVector?: false;
  isModel?: false;
  /** The picture's address. */
  imgUrl: string;
  /** The form that takes the point by its function. */
  winName: keyof WindowParams;
  frmName: FrameOffering<Name>;
}

/** The point goes to the form by app event. */
export interface MapPointRequest extends PointQuestion, MapPoint, Asker {
  isVector: true;
  isModel?: false;
  buildId: string;
}

/** The point goes to the form for a new monitored object. */
export interface ModelPointRequest extends PointQuestion, MapPoint {
  isVector: true;
  isModel: true;
  buildId: string;
}
