/*
 * Compares the built widget script with the GeoJSON reader of OpenLayers on the same 20,000
 * features, which are points, lines and polygons in turn. The collection is made once, when the
 * module loads, and both readers get that same object.
 */
import GeoJSON from 'ol/format/GeoJSON.js';
import orvo from '../../dist/widget/script/new_gis/orvo.js';

const collection = {
  type: 'FeatureCollection',
  features: Array.from({ length: 2e4 }, (_, i) => ({
    type: 'Feature',
    id: i,
    properties: { name: `Smoke detector ${i}`, floor: i % 40, state: 'in use' },
    geometry: [device, corridor, room][i % 3](i),
  })),
};

function device(i) {
  return { type: 'Point', coordinates: place(i, 0) };
}

function corridor(i) {
  return { type: 'LineString', coordinates: corners(i, 12) };
}

function room(i) {
  // 24 corners, 15 degrees apart, go round the circle once; the first is repeated because a
  // GeoJSON ring must end where it starts.
  const ring = corners(i, 24);
  return { type: 'Polygon', coordinates: [[...ring, ring[0]]] };
}

function corners(i, count) {
  return Array.from({ length: count }, (_, corner) => place(i, corner));
}

/** A corner on a circle of some hundred metres, in degrees. */
function place(i, corner) {
  const angle = (corner * Math.PI) / 12;
  return [113 + i / 1e5 + Math.cos(angle) / 1e3, 23 + Math.sin(angle) / 1e3];
}

export default [
  {
    name: "reading 20,000 GeoJSON features against the map engine's reader",
    goal: 1,
    sdk: () => orvo.sfs.FeatureFormatter.fromJson(collection),
    yardstick: () => new GeoJSON().readFeatures(collection),
  },
];
