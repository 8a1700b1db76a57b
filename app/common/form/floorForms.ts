import type { WindowParams } from '../../contracts/index.ts';
import { tell } from '../feedback.ts';

/** In what the forms differ that say where on a floor something hangs. All else is the same for all. */
export interface FloorForm {
  /** Building and floor are all that it asks for. */
  withoutPoint?: boolean;
  /** A building or floor takes the point away although it is the same as before. */
  always?: boolean;
  /** A building with a single floor leaves the floor to the installer. */
  asksFloor?: boolean;
  /** On which maps a tap on another device shows what it is, instead of moving the point. */
  showsDevices?: 'everywhere' | 'onPictures' | 'onIndoorMap';
  /** Keeps a point of the indoor map in `longitude` and `latitude`, too. */
  onePair?: boolean;
  /** The indoor map answers by `addNewMonitorPointMapRolad`. */
  isModel?: true;
  /** How marking says that it can't begin, when not by failure toasts. */
  say?: typeof tell;
}

/** By the window of the form. */
export const floorForms = {
  // Networked devices, and what they watch
  eqmInsMessWin: {},
  eqm24HInsMessWin: {},
  addNewMonitorWin: { showsDevices: 'onPictures', isModel: true },
  // Devices on a host
  eqmAddVerifyWin: { always: true, showsDevices: 'everywhere' },
  eqmUpdateVerifyWin: { always: true, showsDevices: 'everywhere' },
  updataAlarmEqmWin: { showsDevices: 'everywhere' },
  // Devices without one
  hostEqmInsMessWin: { showsDevices: 'onIndoorMap' },
  hostEqmMessWin: { always: true },
  // Patrol tags, labels, cameras
  bleEqm: { always: true, onePair: true, say: tell },
  bleEditEqm: { always: true, onePair: true, say: tell },
  blePoll: { always: true, withoutPoint: true },
  bleEditPoll: { always: true, withoutPoint: true },
  videoDeviceRegistrationWin: { asksFloor: true, showsDevices: 'onIndoorMap', onePair: true },
} as const satisfies Partial<Record<keyof WindowParams, FloorForm>>;

export type FloorWindow = keyof typeof floorForms;
