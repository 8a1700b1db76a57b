import type {
  Building,
  ControlRoom,
  DeviceSystem,
  DeviceType,
  Floor,
  IotType,
  Location,
  Maker,
  MapPoint,
  PlanPoint,
  Unit,
  VideoBrand,
  VideoModel,
  VideoPurpose,
} from '../services/index.ts';
import type { Frames, WindowParams } from './index.ts';

/** The functions by which pickers hand over what was picked; a form offers those of the pickers that it opens. */
export interface Answers {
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
  setVideoPoint(point: PlanPoint): void;
  addNewMonitorPointMapRolad(point: MapPoint): void;
}

export type TakesFloorPlace = Pick<Answers, 'buildChangeRolad' | 'floorChangeRolad'>;
export type TakesBrandAndModel = Pick<Answers, 'reloadBrandAndModel' | 'newBrandAndModelReload'>;
export type TakesPlanPoint = Pick<Answers, 'addNewMonitorPointChangeRolad'>;

/** A form with photos: the title bar that lies over the photo viewer closes it. */
export interface ShowsPhotos {
  closeView(): void;
}

/** `hotstModel` is spelt so everywhere. */
export type BrandModelMode = 'brand' | 'model' | 'hostBrand' | 'hotstModel';

export interface BrandModelPick {
  type: BrandModelMode;
  data: string;
}

/** The page that a picker or a result page answers: the window to close back to, and its frame. */
export interface Taker<Names extends string> {
  name: keyof WindowParams;
  frameName: FrameOffering<Names>;
}

/** The frames that offer all of these functions. */
export type FrameOffering<Names extends string> = {
  [Frame in keyof Frames]: [Names] extends [keyof Frames[Frame]] ? Frame : never;
}[keyof Frames];
