import { bridge } from 'platform';
import type {
  Building,
  Centre,
  ControlRoom,
  DeviceSystem,
  DeviceType,
  FailedRecordRow,
  Floor,
  InstallRecordRow,
  IotDevice,
  IotType,
  Location,
  Maker,
  MapPoint,
  MonitoredObject,
  PlanPoint,
  RecordStatus,
  Unit,
  VideoBrand,
  VideoModel,
  VideoPurpose,
} from './records.ts';

/**
 * What the pages say to one another, in one place: the functions that frames offer, the app events
 * and the page parameter of each window. Names are addressed by other pages and must stay as they are.
 */

/** Functions that a frame may offer; each takes at most one JSON value. */
export interface Functions {
  // Answers of pickers
  selectUnitData(unit: Unit): void;
  selectImeiData(text: string): void;
  factoryChangeRolad(maker: Maker): void;
  systemChangeRolad(system: DeviceSystem): void;
  typeChangeRolad(type: DeviceType): void;
  sourceIdDeviceChangeRolad(type: IotType): void;
  buildChangeRolad(building: Building): void;
  floorChangeRolad(floor: Floor): void;
  videoBrandChangeRolad(brand: VideoBrand): void;
  setControlRoom(room: ControlRoom): void;
  setNotes(purposes: VideoPurpose[]): void;
  setModel(model: VideoModel): void;
  reloadBrandAndModel(pick: BrandModelPick): void;
  newBrandAndModelReload(pick: BrandModelPick): void;
  newLocationReload(location: Location): void;
  addNewMonitorPointChangeRolad(point: PlanPoint): void;
  addNewMonitorPointMapRolad(point: MapPoint): void;

  // Coming back to a page
  reload(flag?: number): void;
  succReload(): void;
  updateReload(): void;
  /** Closes the photo viewer; asked by the title bar that lies over it. */
  closeView(): void;
}

type BrandAndModel = 'reloadBrandAndModel' | 'newBrandAndModelReload';
type Place = 'buildChangeRolad' | 'floorChangeRolad';

/** Which of them each frame offers. */
export interface Offers {
  eqmInstallFrm: 'reload' | 'succReload';
  eqmInstallFrm1: 'selectUnitData' | 'reload' | 'succReload';
  iotIndexFrm: 'selectUnitData' | 'reload' | 'succReload';
  eqmInsMessFrm:
    | 'sourceIdDeviceChangeRolad'
    | BrandAndModel
    | Place
    | 'addNewMonitorPointChangeRolad'
    | 'closeView';
  eqmSmallInsMessFrm:
    | 'sourceIdDeviceChangeRolad'
    | BrandAndModel
    | 'newLocationReload'
    | 'closeView';
  eqm24HInsMessFrm: Offers['eqmInsMessFrm'] | 'reload';
  eqmSmallUpMessFrm: Offers['eqmSmallInsMessFrm'] | 'reload';
  eqmInstallRecordIn12hFrm: 'selectUnitData' | 'selectImeiData' | 'updateReload' | 'reload';
  addNewMonitorFrm: BrandAndModel | 'addNewMonitorPointChangeRolad' | 'addNewMonitorPointMapRolad';
  monitorSelectFrm: 'reload';
  eqmNewBuildFrm: 'addNewMonitorPointChangeRolad';
  eqmNewFloorFrm: 'closeView';
}

/** App events with the value that they carry. */
export interface Events {
  /** Records were looked at: the home window asks again whether failed ones exist. */
  auditFailedCount: undefined;
  /** Whether a tab of the records hub has records that failed their audit. */
  auidot: { type: 0 | 1 | 2; flag: boolean };
  selectUnitData: Unit;
  eqmGisPointFrm: MapPoint & Asker;
  monitorSelect: MonitoredObject & Asker;
  addNewMonitorPoint: PlanPoint & MapPoint;
}

/** Events reach every page: only the window named here takes the answer. */
export interface Asker {
  askedBy?: string;
}

/** The page parameter of each window. */
export interface WindowParams {
  userAgreement: { name: 'test' };
  privacyPolicy: { name: 'test' };
  childCentreWin: Centre[];
  home: undefined | 1;
  iotIndexWin: undefined;
  eqmUnitSearchWin: Caller & { type: UnitPurpose };
  eqmSysSearchWin: SearchRequest;
  hostEqmSearchWin: BrandModelRequest;
  hostEqmNewBrandAndModelWin: BrandModelRequest;
  hostSmallEqmSearchWin: Caller & { unitId: string };
  hostSmallEqmLocationWin: Caller & { unitId: string };
  eqmNewBuildWin: SearchRequest;
  eqmNewFloorWin: SearchRequest;
  monitorSelectWin: MonitoredObjectRequest;
  addNewMonitorWin: MonitoredObjectRequest;
  eqmGisPointWin: PointRequest;
  eqmInsMessWin: InstallFormRequest;
  eqmSmallInsMessWin: InstallFormRequest;
  eqmYetInstallationWin: undefined;
  eqmInstallSuccWin: Caller;
  eqmUpdateSuccWin: Caller;
  eqmInstallRecord: undefined | { unitId?: string };
  eqmImeiSearchWin: Caller & { flag: RecordStatus; data: string };
  eqm24HInsMessWin: EditorParam;
  eqmSmallUpMessWin: EditorParam;
}

/** The page that a picker or a result page answers: the window to close back to, and its frame. */
export interface Caller {
  name: string;
  frameName: string;
}

/** The list of install records, which pickers, editors and their success pages lead back to. */
export const recordList = { name: 'eqmInstallRecord', frameName: 'eqmInstallRecordIn12hFrm' };

export type UnitPurpose = 'unit' | 'hostUnit' | 'hostUnitInput' | 'bleUnitInput' | 'videoUnit';

export type SearchKind =
  | 'factory'
  | 'eqmSys'
  | 'eqmType'
  | 'eqmDevType'
  | 'eqmBuild'
  | 'eqmFloor'
  | 'videoBrand'
  | 'fireControlRoom'
  | 'notes'
  | 'model';

export interface SearchRequest extends Caller {
  type: SearchKind;
  deviceTypePid?: string;
  unitId?: string;
  buildId?: string;
  buildName?: string;
  sourceId?: string;
  /** JSON text of the video purposes chosen so far. */
  notesData?: string;
}

/** `hotstModel` is spelt so everywhere. */
export type BrandModelMode = 'brand' | 'model' | 'hostBrand' | 'hotstModel';

export interface BrandModelRequest extends Caller {
  type: BrandModelMode;
  /** For models: their brand. */
  data: string;
  deviceTypeId: string;
  sourceId?: string;
}

export interface BrandModelPick {
  type: BrandModelMode;
  data: string;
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
  winName: string;
}

export interface PointRequest extends Partial<PlanPoint>, Partial<MapPoint>, Asker {
  /** On the indoor map; otherwise on a picture. */
  isVector?: boolean;
  unitId: string;
  floorId?: string;
  floorName: string;
  buildId?: string;
  buildName: string;
  imgUrl?: string;
  winName?: string;
  frmName?: string;
  /** The device being edited. */
  deviceId?: string;
  /** A tap on another device shows what it is, instead of moving the point. */
  flag: boolean;
  /** The answer goes by callback into the form for a new monitored object. */
  isModel?: boolean;
  /** To look at only. */
  updateViewFlag?: boolean;
}

export type InstallFormRequest = IotDevice &
  Pick<Unit, 'label' | 'value' | 'subCenterCode' | 'enterpriseUnitServiceModel'>;

export type EditorParam = (InstallRecordRow | FailedRecordRow) & {
  recordId: string;
  deviceId?: string;
  /** True from the lists of synced and not-synced records: then only the latter can be changed. */
  isShowDle: boolean;
};

/** Each window's page. */
const pages: Record<keyof WindowParams, string> = {
  userAgreement: 'setting/userAgreement',
  privacyPolicy: 'setting/privacyPolicy',
  childCentreWin: 'childCentreWin',
  home: 'homeWin',
  iotIndexWin: 'iotInstall/iotIndexWin',
  eqmUnitSearchWin: 'eqmUnitSearchWin',
  eqmSysSearchWin: 'eqmSysSearchWin',
  hostEqmSearchWin: 'hostEqmSearchWin',
  hostEqmNewBrandAndModelWin: 'hostEqmNewBrandAndModelWin',
  hostSmallEqmSearchWin: 'hostSmallEqmSearchWin',
  hostSmallEqmLocationWin: 'hostSmallEqmLocationWin',
  eqmNewBuildWin: 'eqmNewBuildWin',
  eqmNewFloorWin: 'eqmNewFloorWin',
  monitorSelectWin: 'monitorSelect/monitorSelectWin',
  addNewMonitorWin: 'addNewMonitorWin',
  eqmGisPointWin: 'eqmGisPointWin',
  eqmInsMessWin: 'eqmInsMessWin',
  eqmSmallInsMessWin: 'eqmSmallInsMessWin',
  eqmYetInstallationWin: 'eqmYetInstallationWin',
  eqmInstallSuccWin: 'eqmInstallSuccWin',
  eqmUpdateSuccWin: 'eqmUpdateSuccWin',
  eqmInstallRecord: 'blueTooth/eqmInstallRecord',
  eqmImeiSearchWin: 'eqmImeiSearchWin',
  eqm24HInsMessWin: 'eqm24HInsMessWin',
  eqmSmallUpMessWin: 'eqmSmallUpMessWin',
};

/** Windows that pages lead to and that don't exist yet; what they open with comes with them. */
export type LaterWindow =
  | 'reviewWin'
  | 'fastEqmSelectWin'
  | 'hostIndexWin'
  | 'nonHostIndexWin'
  | 'bleIndexWin'
  | 'indexWin'
  | 'hostEqmInsMessWin'
  | 'eqmVerifyPointWin'
  | 'eqmAddVerifyWin'
  | 'bleEqm'
  | 'blePoll'
  | 'hostEqmMessWin'
  | 'eqmUpdateVerifyWin';

export function openWindow<Name extends keyof WindowParams>(
  name: Name,
  ...[pageParam]: undefined extends WindowParams[Name]
    ? [WindowParams[Name]?]
    : [WindowParams[Name]]
): void;
export function openWindow(name: LaterWindow, pageParam?: unknown): void;
export function openWindow(name: string, pageParam?: unknown) {
  const page = pages[name as keyof WindowParams];
  if (!page) return bridge.showMessage('该功能尚未开放');
  const swipeBack = name !== 'eqmGisPointWin';
  bridge.openWindow({ name, page, pageParam, bounces: false, swipeBack });
}

/** Offers functions to the other pages; all that the frame's contract lists. */
export function offer<Frame extends keyof Offers>(
  _frame: Frame,
  functions: Pick<Functions, Offers[Frame]>,
) {
  // Other pages find them by name in this page's global scope.
  Object.assign(globalThis, functions);
}

/** Runs a function that a known frame offers. */
export function run<Frame extends keyof Offers, Name extends Offers[Frame]>(
  window: string,
  frame: Frame,
  name: Name,
  ...args: Parameters<Functions[Name]>
) {
  bridge.run({ window, frame }, name, args[0]);
}

/** Hands a result to the page that asked, and closes back to its window. */
export function answer<Name extends keyof Functions>(
  { name: window, frameName }: Caller,
  name: Name,
  ...args: Parameters<Functions[Name]>
) {
  bridge.run({ window, frame: frameName }, name, args[0]);
  bridge.closeToWindow(window);
}

export function sendEvent<Name extends keyof Events>(
  name: Name,
  ...[extra]: undefined extends Events[Name] ? [] : [Events[Name]]
) {
  bridge.sendEvent(name, extra);
}

export function onEvent<Name extends keyof Events>(
  name: Name,
  listener: (extra: Events[Name]) => void,
) {
  bridge.onEvent(name, listener as (extra: unknown) => void);
}
