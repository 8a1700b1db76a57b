import { SdkObject } from '../core/sdk-object';
import type { Envelope } from '../geometry/envelope';
import type { GraphicSelectionSet } from '../layers/graphic-selection-set';
import type { PatternLayer } from '../layers/pattern-layer';
import type { MapTool } from '../map/i-map';
import type { LocationService } from '../map/location-service';
import type { SdkMap } from '../map/map';
import type { PageLayout } from '../map/page-layout';
import type { OverlayWare } from '../map/widgets/overlay-ware';
import type { TooltipWare } from '../map/widgets/tooltip-ware';
import type { IProjectService } from '../measure/i-project-service';
import type { MeasureService } from '../measure/measure-service';
import type { PlotPlugin } from '../plot/tools/plot-plugin';
import type { BaseSymbol } from '../symbols/symbol';
import type { RestFeatureClassService } from '../web/features/table-clients';
import type { RestWTMSService } from '../web/measure/rest-wtms-service';
import type { HubConsultService } from '../web/meetings/hub-consult-service';
import type { RestNetworkAnalysisService, RestWNASService } from '../web/network/clients';
import type { RestWGCSService } from '../web/places/geocoding';
import type { IdentifyService } from '../web/tiles/identify-service';
import type { RestWMSService } from '../web/tiles/rest-wms-service';

/** Shows that a request is under way. */
export class IProgress extends SdkObject {
  show() {}

  close() {}

  /** Whether one is. Many commands aren't available meanwhile. */
  status(): boolean {
    return false;
  }
}

/** Tells the user something in passing. */
export class IPromptBox extends SdkObject {
  error(_text: string, _second?: unknown, _third?: unknown) {}

  notify(_text: string, _second?: unknown, _third?: unknown) {}
}

/** A view beside the map that a tool opens, with what it is to show. */
export class IShowView extends SdkObject {
  /** The name of the page that the view is to show. */
  declare childView?: string;

  activeView(_first?: unknown, _second?: unknown) {}

  displayView(_first?: unknown, _second?: unknown) {}
}

/** Runs commands by their names, and shows anew which are available and checked. */
export interface Notifier {
  activeCommand(name: string, arg?: unknown): void;
  notify(): void;
}

export interface LogWriter {
  info(text: unknown): void;
  error(text: unknown): void;
  warn(text: unknown): void;
}

/** Becomes true to its promise when the user agrees. */
export interface Question {
  result: Promise<unknown>;
}

/** The panels beside the map, each with the host's views. */
export interface ViewFacade {
  activeView(panel: string, view: string, request: object): void;
  /** @param shown what the panel or view gets, or false to hide it */
  showView(name: string, shown: object | boolean): void;
}

/** What a host offers to its commands. Each takes what it needs, once. */
export interface CommandContext {
  commandNotify?: Notifier;
  localize?: { localization(text: string): string };
  logwriter?: LogWriter;
  messagebox?: { show(text: string, second?: unknown, third?: unknown): Question };
  map: SdkMap;
  pageLayout: PageLayout;
  /** Shows the patterns of the page layout. */
  patternLayer: PatternLayer;
  viewFacade: ViewFacade;
  graphicSelectionSet: GraphicSelectionSet;
  tooltipWare: TooltipWare;
  spatialRef: { srid: number };
  /** Hears of plot symbols. */
  plotPlugin?: PlotPlugin;
  progress: IProgress;
  promptbox: IPromptBox;
  symbolTable: { find(name: string): BaseSymbol | null | undefined };
  /** Tells what lies at a place of a map that a server draws. */
  WMSService: Pick<RestWMSService, 'getFeatureInfo'>;
  /** Measures geometries. */
  WTMSService: Pick<RestWTMSService, 'length2D' | 'area2D'>;
  cutRasterLayerService: { cutRaster(box: Envelope, done: () => void, failed: () => void): void };
  /** Analyses networks of roads. */
  WNASService: Pick<RestWNASService, 'getCapability' | 'route' | 'closestFacility' | 'serviceArea'>;
  /** The name of the network. */
  WNASLayer: string;
  /** Finds addresses around places. */
  WGCSService: Pick<RestWGCSService, 'regeocoder'>;
  WGCSLayer: string;
  /** What users call the coordinates. */
  locationDesc: { longitude: string; latitude: string };
  /** Only commands of the older build ask for the rest. */
  consultService: Pick<HubConsultService, 'getMeetingSummaries' | 'createMeeting' | 'joinMeeting'>;
  consultState: { isInMeeting(): boolean };
  user: { userId: string | number };
  featureClassService: Pick<RestFeatureClassService, 'query'>;
  projectService: IProjectService;
  measureService: Pick<MeasureService, 'length' | 'area' | 'position'>;
  identifyService: Pick<IdentifyService, 'identify'>;
  networkAnalysis: RestNetworkAnalysisService;
  locationService: Pick<LocationService, 'location'>;
  overlayWare: OverlayWare;
}

/** What a tool works on: the map, or a page layout. */
export interface Surface {
  currentTool(tool?: MapTool): void;
  setCursor(cursor?: string): void;
}
