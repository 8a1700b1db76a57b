import type { AlarmEvents, AlarmFrames, AlarmWindows } from './alarms.ts';
import type { HostEvents, HostFrames, HostWindows } from './hosts.ts';
import type { IotFrames, IotWindows } from './iot.ts';
import type { NonHostFrames, NonHostWindows } from './nonhosts.ts';
import type { PickerEvents, PickerFrames, PickerWindows } from './pickers.ts';
import type { PointEvents, PointFrames, PointWindows } from './points.ts';
import type { QueryFrames, QueryWindows } from './queries.ts';
import type { RecordEvents, RecordFrames, RecordWindows } from './records.ts';
import type { ShellEvents, ShellFrames, ShellWindows } from './shell.ts';
import type { TagEvents, TagFrames, TagWindows } from './tags.ts';
import type { UnitWindows } from './units.ts';
import type { VideoFrames, VideoWindows } from './video.ts';

/*
 * What the pages say to one another, a file for each folder of screens. Names are addressed by other
 * pages and must stay as they are.
 */
export type * from './alarms.ts';
export type * from './answers.ts';
export type * from './hosts.ts';
export type * from './iot.ts';
export type * from './nonhosts.ts';
export type * from './pickers.ts';
export type * from './points.ts';
export type * from './queries.ts';
export * from './records.ts';
export type * from './shell.ts';
export type * from './tags.ts';
export * from './talk.ts';
export type * from './units.ts';
export type * from './video.ts';

/** The page parameter of each window. */
export interface WindowParams
  extends ShellWindows,
    IotWindows,
    NonHostWindows,
    PickerWindows,
    PointWindows,
    QueryWindows,
    RecordWindows,
    TagWindows,
    HostWindows,
    AlarmWindows,
    UnitWindows,
    VideoWindows {}

/** The functions that each frame offers to other pages; each takes at most one JSON value. */
export interface Frames
  extends ShellFrames,
    IotFrames,
    NonHostFrames,
    PickerFrames,
    PointFrames,
    QueryFrames,
    RecordFrames,
    TagFrames,
    HostFrames,
    AlarmFrames,
    VideoFrames {}

/** App events with the value that they carry. */
export interface Events
  extends ShellEvents,
    PickerEvents,
    PointEvents,
    RecordEvents,
    TagEvents,
    HostEvents,
    AlarmEvents {}
