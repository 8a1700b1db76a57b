/*
 * Answers the requests of the demo's layers and tools without any stored data: pictures are
 * written as SVG, and features are computed around the place in the address. `answer` splits the
 * address into a word and numbers and picks what makes the content type and body. For an unknown
 * word it returns undefined, and the development server passes the request on.
 */
import { GFeature, GFeatureCollection } from '../features';
import { Field } from '../features/field';
import { Fields } from '../features/fields';
import { Point } from '../geometry/point';
import { FeatureInfoResult } from '../web/tiles/feature-info';

interface Answer {
  type: string;
  body: string;
}

/** A map service for the demo. It has something to show around every place: `/hydrants/<x>/<y>/`. */
export function answer(address: string): Answer | undefined {
  // The request has only a path; the host is there because `URL` needs a base.
  const { pathname, searchParams } = new URL(address, 'http://service');
  // `/hydrants/10/20` splits into an empty text, `hydrants`, `10` and `20`; absent numbers become
  // 0.
  const [, what, ...numbers] = pathname.split('/');
  const [x = 0, y = 0] = numbers.map(Number);
  switch (what) {
    case 'tiles':
      return tile(x, y);
    case 'plan':
      return plan;
    case 'hydrants':
      return hydrants(x, y);
    // Of another type, the browser would show it in place of the page.
    case 'coverage':
      return { ...plan, type: 'application/octet-stream' };
    case 'wms':
      return json(new FeatureInfoResult({ featureInfos: [] }));
    case 'park':
      return park(x, y, `${searchParams.get('TILECOL')} ${searchParams.get('TILEROW')}`);
  }
}

const picture = (size: number, content: string): Answer => ({
  type: 'image/svg+xml',
  body: `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${content}</svg>`,
});

/**
 * Neighbouring tiles differ in colour, as x + y changes between even and odd.
 */
const tile = (x: number, y: number) =>
  picture(256, `<rect width="256" height="256" fill="${(x + y) % 2 ? '#f4f7ee' : '#e9efdd'}"/>`);

const plan = picture(
  80,
  '<path d="M2 2H78V78H2ZM2 40H50M50 2V25M50 55V78" fill="#fff" stroke="#446" stroke-width="4"/>',
);

const json = (content: object): Answer => ({
  type: 'application/json',
  body: JSON.stringify(content),
});

function hydrants(x: number, y: number): Answer {
  const fields = new Fields();
  fields.add(new Field({ name: 'place', dataType: 102 }));
  const entities = [-20, 0, 20].map(dx => {
    const hydrant = new GFeature({ fields });
    hydrant.setGeometry(new Point({ x: x + dx, y }));
    return hydrant;
  });
  const collection = new GFeatureCollection({ fields, entities });
  collection.unReset();
  return json(collection);
}

/** Web Mercator is as good as flat where the demo lies. */
const DEGREE = 111319.49079327358;

/** All of it lies in one tile. */
function park(x: number, y: number, place: string): Answer {
  // The layer's grid has its tile 0 0 right on the place; other tiles get an empty collection, not
  // an error.
  if (place !== '0 0') return json({ type: 'FeatureCollection', features: [] });
  // GeoJSON wants degrees, while x and y are in map units.
  const [west, east, south, north] = [x - 25, x + 25, y - 20, y + 20].map(at => at / DEGREE);
  // The ring ends where it began, as GeoJSON asks.
  const ring = [
    [west, south],
    [east, south],
    [east, north],
    [west, north],
    [west, south],
  ];
  const geometry = { type: 'Polygon', coordinates: [ring] };
  const park = { type: 'Feature', properties: { name: 'park' }, geometry };
  return json({ type: 'FeatureCollection', features: [park] });
}
