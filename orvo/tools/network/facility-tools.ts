import { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { BaseSymbol } from '../../symbols/symbol';
import type { ClosestFacilityOutput, ServiceAreaOutput } from '../../web/network/answers';
import type { Line } from '../../web/network/directions';
import type { BaseRouteInput } from '../../web/network/requests';
import type { CommandContext } from '../host';
import { AnalysisTool, handed } from './analysis-tool';
import type { FacilitySchema } from './facilities';
import { ClosestFacilityInput, type HostedToolOptions, ServiceAreaInput } from './hosted-tool';
import { NetworkDrawType } from './network-tool';

/** Shows facilities; the view puts them into the request. */
abstract class FacilityTool<Request extends BaseRouteInput, Answer> extends AnalysisTool<
  Request,
  Answer
> {
  symbolTable!: CommandContext['symbolTable'];
  /** Shown at present. */
  lastFacilitiesElement: Element[] = [];

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.symbolTable = context.symbolTable;
  }

  /** Shows the facilities of a type in place of those before. */
  switchFacilities(schema: FacilitySchema) {
    for (const element of this.lastFacilitiesElement) this.removeElement(element);
    const symbol = this.symbolTable.find(schema.getTypeName()!);
    this.lastFacilitiesElement = this.placesOf(schema).map(
      geometry => new Element({ geometry, symbol }),
    );
    for (const element of this.lastFacilitiesElement) this.addElement(element);
  }

  zoomTo(schema: FacilitySchema) {
    this.zoomFacilities(this.map, schema);
  }
}

interface ClosestFacilityToolOptions extends HostedToolOptions {
  routeSymbol?: BaseSymbol;
  /** Of the route that the view points out. */
  routeShowSymbol?: BaseSymbol;
  /** Drawn where something has happened. */
  incidentPointElement?: Element;
}

/** Finds the ways from incidents to the facilities around them. */
export class ClosestFacilityTool extends FacilityTool<ClosestFacilityInput, ClosestFacilityOutput> {
  routeSymbol?: BaseSymbol;
  routeShowSymbol?: BaseSymbol;
  incidentPointElement?: Element;
  closestFacilityParameters!: ClosestFacilityInput;
  drawType: string = NetworkDrawType.drawNone;
  /** Shown at present. */
  facilitySchema?: FacilitySchema;
  /** The route that the view points out. */
  lastElement?: Element;

  protected readonly kind = 'closestFacility';
  protected readonly complaints = {
    incomplete: '在进行最近设施分析之前请设置事件点和设施点。',
    failed: '最近设施分析失败!',
  };

  constructor(options: ClosestFacilityToolOptions = {}) {
    super(options);
    this.routeSymbol = options.routeSymbol;
    this.routeShowSymbol = options.routeShowSymbol;
    this.incidentPointElement = options.incidentPointElement;
  }

  protected get request() {
    return this.closestFacilityParameters;
  }

  protected begin() {
    this.closestFacilityParameters = new ClosestFacilityInput({ srid: this.srid });
    const { closestFacilityParameters, showView } = this;
    return { closestFacilityParameters, showView, ...handed(this, 'switchFacilities', 'zoomTo') };
  }

  override switchDraw(drawType: string) {
    super.switchDraw(drawType);
    this.drawType = drawType;
    if (drawType === NetworkDrawType.drawIncidentPoint) this.draw(this.incidentPointElement);
  }

  protected override take(geometry: Geometry) {
    if (this.drawType === NetworkDrawType.drawIncidentPoint) {
      this.closestFacilityParameters.addIncident(geometry as Point);
    } else if (this.drawType !== NetworkDrawType.drawNone) {
      super.take(geometry);
    }
  }

  override switchFacilities(schema: FacilitySchema) {
    super.switchFacilities(schema);
    this.facilitySchema = schema;
  }

  /** With the one that was pointed out. */
  protected override dropFound(request: ClosestFacilityInput) {
    super.dropFound(request);
    if (this.lastElement) this.removeElement(this.lastElement);
  }

  /** Draws the best way from each incident; the view shows all. */
  showResult(answer?: ClosestFacilityOutput, request = this.closestFacilityParameters) {
    this.activeCommand('NoopTool');
    const groups = answer?.group(this.facilitySchema!);
    if (!groups) return this.foundNothing();
    if (!groups.length) return;
    for (const [index, { incident, group }] of groups.entries()) {
      const geometry = group[0]?.route;
      if (geometry) this.addFound(new Element({ geometry, symbol: this.routeSymbol }), request);
      Object.assign(incident, { name: `${this.localize('incident')}${index + 1}` });
    }
    this.openResults(this.kind, { groups, ...handed(this, 'showRoute') });
  }

  /** Points out one route. */
  showRoute(geometry: Line) {
    if (this.lastElement) this.removeElement(this.lastElement);
    // A new one: the old would come back beneath routes that were found since.
    this.lastElement = new Element({ geometry, symbol: this.routeShowSymbol });
    this.addElement(this.lastElement);
  }
}

/** Finds what can be reached from facilities for a given cost. */
export class ServiceAreaTool extends FacilityTool<ServiceAreaInput, ServiceAreaOutput> {
  serviceAreaParameters!: ServiceAreaInput;

  protected readonly kind = 'serviceArea';
  protected readonly complaints = { incomplete: '必须要有设施点！', failed: '服务范围分析失败!' };

  protected get request() {
    return this.serviceAreaParameters;
  }

  protected begin() {
    this.serviceAreaParameters = new ServiceAreaInput({ srid: this.srid });
    const { serviceAreaParameters } = this;
    return { serviceAreaParameters, ...handed(this, 'switchFacilities', 'zoomTo') };
  }

  /** Its view has one page only. */
  protected override backToInput() {}

  /**
   * Draws the areas of all facilities. The first of each, which cost the least, lie on top: what is near to
   * one facility is near, also where another one's areas reach.
   */
  showResult(answer?: ServiceAreaOutput, request = this.serviceAreaParameters) {
    const groups = answer?.group();
    if (!groups) return this.foundNothing();
    const areas = groups.flatMap(group => [...group.entries()]);
    for (const [index, { serviceArea }] of areas.sort(([one], [other]) => other - one)) {
      const symbol = this.symbolTable.find(`ServiceArea${index + 1}`);
      this.addFound(new Element({ geometry: serviceArea, symbol }), request);
    }
  }
}
