/*
 * Builds the tools for routes, nearest hydrants, reach and addresses, and the services that answer
 * them right in the browser. `roadTools` adds the `roads` layer to the map and makes the tools,
 * which share it. A network tool hands its parameters and callbacks to `show`, which offers
 * buttons for drawing stops, incidents or barriers and for starting the analysis. The answers come
 * from `roadServices`, whose routes are straight lines and whose areas are squares.
 */
import orvo from '..';
import type { Element } from '../elements/element';
import { polygon, polyline } from '../geometry/drawn';
import type { Geometry } from '../geometry/geometry';
import type { Point } from '../geometry/point';
import type { ElementLayer } from '../layers/element-layer';
import type { SdkMap } from '../map/map';
import type { Command } from '../tools';
import type { CommandContext } from '../tools/host';
import type { ClosestFacilityInput, RouteInput, ServiceAreaInput } from '../web/network/requests';
import { dot, fill } from './layers';

const { advan, analyst, geom, ows } = orvo;
const { Color, SimpleLineSymbol } = orvo.sfs;

const roads = new orvo.lys.ElementLayer({ id: 'roads' });

/** Stands for the views of a host. */
export const roadView = document.createElement('output');

/**
 * The places that `show` hands to tools which work with facilities: three in a row at y = -270.
 */
const hydrants = new analyst.FacilitySchema({ typeCode: 1, typeName: 'Hydrant' });
for (const x of [-120, 0, 120]) {
  hydrants.addFacility(new analyst.Facility({ name: `Hydrant ${x}`, x, y: -270 }));
}

/** What tools of networks hand to their view. */
interface Shown {
  switchDraw(drawType: string): void;
  analysis(): void;
  switchFacilities?(schema: typeof hydrants): void;
  /**
   * Which of these parameter objects is set tells the tools apart; `show` decides by it what to
   * offer.
   */
  closestFacilityParameters?: ClosestFacilityInput;
  serviceAreaParameters?: ServiceAreaInput;
  routeParamters?: RouteInput;
}

/** Asks what to draw, and when to begin. */
function show(shown: Shown) {
  // Answers are on the map.
  if (!shown.analysis) return;
  roadView.replaceChildren();
  const offer = (text: string, run: () => void) => {
    const button = roadView.appendChild(document.createElement('button'));
    button.textContent = text;
    button.onclick = run;
  };
  const { closestFacilityParameters, serviceAreaParameters, routeParamters } = shown;
  // The hydrants go out twice: as a schema to the tool itself, and as points into its request. A
  // route has neither and skips both steps.
  shown.switchFacilities?.(hydrants);
  (closestFacilityParameters ?? serviceAreaParameters)?.setFacilities(
    hydrants.facilities.map(place => new geom.Point(place)),
  );
  if (routeParamters) offer('Stops', () => shown.switchDraw('drawStopPoint'));
  if (closestFacilityParameters) offer('Incidents', () => shown.switchDraw('drawIncidentPoint'));
  offer('Barriers', () => shown.switchDraw('drawBarrierPoint'));
  offer('Find', () => shown.analysis());
}

/**
 * `Object.assign` replaces two methods on this instance; whatever else `IShowView` has stays in
 * place.
 */
const showView = Object.assign(new orvo.gdm.IShowView(), {
  activeView: show,
  hideViews: () => roadView.replaceChildren(),
});

/** Tools that find ways and addresses. */
export function roadTools(
  map: SdkMap,
  drawLayer: ElementLayer,
  looking: (geometry: Geometry) => Element,
): Record<string, Command> {
  // An effect beyond the returned tools: the shared layer goes onto the map, so call this once for
  // a map.
  map.addLayer(roads);
  const point = looking(new geom.Point());
  const routeSymbol = new SimpleLineSymbol({ width: 4, color: Color.fromHex('#3366aa') });
  // The barrier element is a copy because it is given a tag; set on the shared `point`, the tag
  // would mark stops and incidents too.
  const network = {
    ...{ drawLayer, layer: roads, showView, canContinue: true, routeSymbol },
    barrierPointElement: Object.assign(point.copy(), { tag: 'barrierPoint' }),
  };
  const layerIds = ['roads'];
  return {
    'Find a route': new analyst.RouteTool({ ...network, stopPointElement: point }),
    'Find the nearest hydrant': new analyst.ClosestFacilityTool({
      ...network,
      incidentPointElement: point,
    }),
    'What hydrants reach': new analyst.ServiceAreaTool(network),
    'Clear routes': new orvo.basic.ClearLayersCommand({ id: 'ClearNetwork', layerIds }),
    'Tell an address': new advan.GeocoderTool({ geoCoderLayer: roads, pointEle: point.copy() }),
    'Search around a place': new advan.SearchAroundAddressTool({
      ...{ drawLayer, geoCoderLayer: roads, showView: searchView, templateElement: point },
    }),
    'Tell what was found': new FoundAddressTool({ layerIds }),
    'Clear addresses': new advan.ClearGeocoderCommand({ layerIds, showView }),
  };
}

/** Something with an address is found beside every place. */
const searchView = Object.assign(new orvo.gdm.IShowView(), {
  // Puts a hydrant 20 units to the right of the place and hangs the address on the element. The
  // number comes from the place itself, without the shift: x = 12.6 gives `Demo Street 13`.
  activeView({ geometry: { x, y } }: { geometry: Point }) {
    const geometry = new geom.Point({ x: x + 20, y });
    const found = new orvo.ele.Element({ geometry, symbol: roadSymbols.Hydrant });
    roads.add(Object.assign(found, { address: `Demo Street ${x.toFixed()}` }));
  },
});

class FoundAddressTool extends advan.IdentifySearchAddressTool {
  override onClick() {
    // An address of null or undefined empties the view.
    super.onClick((address: unknown) => roadView.replaceChildren(`${address ?? ''}`));
  }
}

/**
 * Joins places into the text that `polyline` reads: (0, 0) and (10, 5) become `0 0,10 5`.
 */
const through = (...places: Point[]) => polyline(places.map(({ x, y }) => `${x} ${y}`).join());

/**
 * A closed square around a place; `size` is half its side, so 20 gives a square of 40 by 40.
 */
const around = ({ x, y }: Point, size: number) =>
  polygon(
    [
      [-1, -1],
      [1, -1],
      [1, 1],
      [-1, 1],
      [-1, -1],
    ]
      .map(([dx, dy]) => `${x + dx! * size} ${y + dy! * size}`)
      .join(),
  );

/**
 * The keys are the names under which the tool bar enters these symbols in the symbol table, so
 * renaming a key changes what can be found there.
 */
export const roadSymbols = {
  Hydrant: dot('#36c'),
  ServiceArea1: fill('#8df'),
  ServiceArea2: fill('#def'),
};

/** All ways are straight here, and every place has an address. */
export const roadServices: Partial<CommandContext> = {
  progress: new orvo.gdm.IProgress(),
  promptbox: {
    error: text => roadView.append(text),
    notify: text => roadView.append(text),
  },
  WNASLayer: 'roads',
  WNASService: {
    getCapability: async () => new ows.WNASCapability(),
    route: async (_network, { stops }) => new ows.RouteOutput({ route: through(...stops) }),
    closestFacility: async (_network, { incidents, facilities }) => {
      const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
      // Gives every facility for every incident, nearest first: 2 incidents and 3 hydrants make 6
      // items. `toSorted` returns a new array, so the request's own list keeps its order.
      const items = incidents.flatMap(incident =>
        facilities
          .toSorted((a, b) => distance(a, incident) - distance(b, incident))
          .map(facility => {
            const route = through(incident, facility);
            return new ows.ClosestFacilityOutputItem({ incident, facility, route });
          }),
      );
      return new ows.ClosestFacilityOutput({ items });
    },
    serviceArea: async (_network, { facilities }) => {
      // Two squares for each facility, the smaller one first.
      const items = facilities.flatMap(facility =>
        [20, 40].map(size => {
          const serviceArea = around(facility, size);
          return new ows.ServiceAreaOutputItem({ facility, serviceArea });
        }),
      );
      return new ows.ServiceAreaOutput({ items });
    },
  },
  WGCSService: {
    regeocoder: async (_layer, place) => {
      // The place comes as text, x before y: `12.6,5` gives `Demo Street 13`.
      const [x, y] = place.split(',').map(Number);
      const location = new geom.Point({ x, y });
      return [new ows.GeocodeData({ location, formattedAddress: `Demo Street ${x!.toFixed()}` })];
    },
  },
  locationDesc: { longitude: 'X', latitude: 'Y' },
};
