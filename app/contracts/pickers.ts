/*
 * Describes what each picker window must be told and which function of the asking page takes its
 * result. One table pairs every kind of search with its taker and its needs, and the types at the
 * end derive the window parameters from that table. A new kind is therefore added in one place,
 * and the value of type settles which other fields the compiler demands.
 */
import type { Unit } from '../services/index.ts';
import type { Answers, BrandModelMode, ShowsPhotos, Taker, TakesPlanPoint } from './answers.ts';

export interface PickerWindows {
  eqmUnitSearchWin: Taker<'selectUnitData'> & { type: UnitPurpose };
  eqmSysSearchWin: SearchRequest;
  hostEqmSearchWin: BrandModelRequest;
  hostEqmNewBrandAndModelWin: BrandModelRequest;
  hostSmallEqmSearchWin: LocationRequest;
  hostSmallEqmLocationWin: LocationRequest;
  eqmNewBuildWin: Search<'eqmBuild'>;
  eqmNewFloorWin: Search<'eqmFloor'>;
}

export interface PickerFrames {
  eqmNewBuildFrm: TakesPlanPoint;
  eqmNewFloorFrm: ShowsPhotos;
}

export interface PickerEvents {
  selectUnitData: Unit;
}

export type UnitPurpose = 'unit' | 'hostUnit' | 'hostUnitInput' | 'bleUnitInput' | 'videoUnit';

export interface LocationRequest extends Taker<'newLocationReload'> {
  unitId: string;
}

export interface BrandModelRequest extends Taker<'reloadBrandAndModel' | 'newBrandAndModelReload'> {
  type: BrandModelMode;
  /** For models: their brand. */
  data: string;
  deviceTypeId: string;
  sourceId?: string;
}

/** What the search window lists, by kind: the function that takes the picked record, and what it must be told. */
interface Searches {
  factory: Asks<'factoryChangeRolad'>;
  eqmSys: Asks<'systemChangeRolad'>;
  eqmType: Asks<'typeChangeRolad', { deviceTypePid: string }>;
  eqmDevType: Asks<'sourceIdDeviceChangeRolad', { sourceId: string }>;
  eqmBuild: Asks<'buildChangeRolad', { unitId: string }>;
  eqmFloor: Asks<'floorChangeRolad', { unitId: string; buildId: string; buildName: string }>;
  videoBrand: Asks<'videoBrandChangeRolad'>;
  fireControlRoom: Asks<'setControlRoom', { unitId: string }>;
  /** `notesData`: JSON text of the purposes chosen so far. */
  notes: Asks<'setNotes', { sourceId: string; notesData?: string }>;
  model: Asks<'setModel', { sourceId: string }>;
}

/**
 * Needs defaults to unknown, since intersecting with unknown adds nothing: such a kind asks for no
 * field of its own.
 */
interface Asks<Name extends keyof Answers, Needs = unknown> {
  takenBy: Name;
  needs: Needs;
}

export type SearchKind = keyof Searches;
export type TakerOf<Kind extends SearchKind> = Searches[Kind]['takenBy'];

/**
 * For 'eqmFloor' this demands unitId, buildId and buildName, plus a Taker of 'floorChangeRolad'.
 */
export type Search<Kind extends SearchKind> = { type: Kind } & Searches[Kind]['needs'] &
  Taker<TakerOf<Kind>>;
/**
 * Builds one Search per kind before joining them; Search<SearchKind> would lose the link between a
 * kind and its needs.
 */
export type SearchRequest = { [Kind in SearchKind]: Search<Kind> }[SearchKind];
