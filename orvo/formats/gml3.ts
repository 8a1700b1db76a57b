import EngineFormat from 'ol/format/GML3';
import type Circle from 'ol/geom/Circle';
import type Geometry from 'ol/geom/Geometry';
import GeometryCollection from 'ol/geom/GeometryCollection';
import MultiLineString from 'ol/geom/MultiLineString';
import Polygon from 'ol/geom/Polygon';
import { outline } from '../geometry/areas/outline';
import { position } from '../geometry/coordinates';

type Options = { srsName?: string; featureNS?: string; featureType?: string };
type Stack = Record<string, unknown>[];

/**
 * The engine's GML 3, with what it lacks: collections, circles as their outlines, and polygons and
 * lines that are still empty.
 */
export function gml3(options: Options): EngineFormat {
  const format = new EngineFormat(options);
  const read = format.readGeometryElement.bind(format);
  const write = format.writeGeometryElement.bind(format);

  format.readGeometryElement = (place: Element, stack: Stack) => {
    const shape = place.firstElementChild;
    if (shape?.localName === 'MultiGeometry') {
      const members = shapesIn(shape).map(member => format.readGeometryElement(member, stack));
      return new GeometryCollection(members.filter(member => !!member));
    }
    // The engine gives up the whole text when it finds no geometry in a property of that name.
    const isArea = shape?.localName === 'Polygon' || place.localName === 'geometry';
    return read(place, stack) ?? (isArea ? new Polygon([]) : undefined);
  };

  format.writeGeometryElement = (place: Element, geometry: Geometry, stack: Stack) => {
    if (geometry.getType() !== 'GeometryCollection') {
      write(place, writable(geometry), stack);
      return;
    }
    const add = (parent: Element, name: string) =>
      parent.appendChild(parent.ownerDocument.createElementNS(format.namespace, name));
    const collection = add(place, 'MultiGeometry');
    if (options.srsName) collection.setAttribute('srsName', options.srsName);
    for (const member of (geometry as GeometryCollection).getGeometriesArray()) {
      format.writeGeometryElement(add(collection, 'geometryMember'), member, stack);
    }
  };
  return format;
}

/** The members of a collection, each alone in a place of its own. */
function shapesIn(collection: Element): Element[] {
  const members = Array.from(collection.children).flatMap(({ children }) => Array.from(children));
  return members.map(member => {
    const place = collection.cloneNode() as Element;
    const shape = place.appendChild(member.cloneNode(true) as Element);
    const srsName = collection.getAttribute('srsName');
    if (srsName && !shape.hasAttribute('srsName')) shape.setAttribute('srsName', srsName);
    return place;
  });
}

function writable(geometry: Geometry): Geometry {
  switch (geometry.getType()) {
    case 'Circle': {
      const [x, y] = (geometry as Circle).getCenter();
      const radius = (geometry as Circle).getRadius();
      return new Polygon([outline({ x: x!, y: y! }, radius, radius).map(point => position(point))]);
    }
    // What has no points would come back with unknown ones.
    case 'Polygon':
      return new Polygon((geometry as Polygon).getCoordinates().filter(ring => ring.length));
    case 'MultiLineString':
      return new MultiLineString(
        (geometry as MultiLineString).getCoordinates().filter(line => line.length),
      );
  }
  return geometry;
}
