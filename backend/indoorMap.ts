/*
 * Serves indoor maps in two ways: small queries about a unit or floor, and the map picture itself
 * in the manner of a WMS. Both find the floor through findFloor, which wants the floor's id and
 * its unit's admin code to agree. A client can ask for the admin code, then for the floor's
 * extent, and then for pictures of any part of it. Drawings have ten units to one unit of the map.
 */
import { Hono } from 'hono';
import type { FloorRow } from './data/sites.ts';
import type { World } from './data/world.ts';
import { drawFloor } from './drawings/floor.ts';
import { svg } from './drawings/svg.ts';
import { Refusal, refusal, success } from './envelope.ts';
import type { Env } from './session.ts';

type Parameters = Record<string, string>;

/**
 * Only the form of a key is checked: 4 digits, 2 digits, 6 letters, then hex groups of 8, 4, 4, 4
 * and 12, in either case.
 */
const keyForm = /^\d{4}-\d{2}-[A-Z]{6}-[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;
const LAYER = 'QZ:v_indoorarea_lyr_bd09mc';

/** The actions of the indoor-map service. Each answers with a text, which may be JSON. */
const actions: Record<string, (parameters: Parameters, world: World) => string> = {
  queryAdminCode({ unitId }, { units }) {
    const unit = units.find(({ value }) => value === unitId);
    if (!unit) throw new Refusal('单位不存在');
    return unit.adminCode;
  },
  haveIndoorAreaData({ adminCode, unitId, floorId }, world) {
    const floor = findFloor(world, floorId, adminCode);
    // The answer is the text "true" or "false", not a boolean.
    return String(floor?.unitId === unitId);
  },
  queryIndoorAreaExtent({ adminCode, floorId, srid }, world) {
    const floor = findFloor(world, floorId, adminCode);
    if (srid !== '-2023857') throw new Refusal('不支持的坐标系');
    if (!floor) throw new Refusal('楼层没有室内地图');
    const [left, bottom, right, top] = extentOf(floor);
    // The corners go out as top left, then bottom right. The text is quoted here and once more by
    // the JSON answer around it, so a client has to parse it twice.
    return JSON.stringify(`${left} ${top},${right} ${bottom}`);
  },
};

export const indoorMap = new Hono<Env>()
  .get('/api/v2/indoor-gis-service/indoorMap/:action', context => {
    const { fields, session } = context.var;
    const action = actions[context.req.param('action')];
    // The action stands both in the path and in the fields, and the two must agree.
    if (!action || fields.action !== context.req.param('action')) return context.notFound();
    if (!keyForm.test(fields.key ?? '')) return context.json(refusal('密钥无效'));
    try {
      return context.json(success(action(fields, session.world)));
    } catch (error) {
      // A refusal is an ordinary answer with a message; other errors go on to the server.
      if (error instanceof Refusal) return context.json(refusal(error.message));
      throw error;
    }
  })
  .get('/geoserver/QZ/wms', context => {
    const { fields, session } = context.var;
    // Names of WMS parameters may come in any case, so they are raised to capitals before they are
    // read.
    const asked: Parameters = Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [name.toUpperCase(), value]),
    );
    if (asked.LAYERS !== LAYER) return context.text(`LayerNotDefined: ${asked.LAYERS}`, 400);
    return context.body(drawMap(session.world, asked), 200, { 'content-type': 'image/svg+xml' });
  });

/** The indoor map of the floor that the filter names, cut out and scaled as asked. */
function drawMap(world: World, { CQL_FILTER = '', BBOX = '', WIDTH, HEIGHT }: Parameters) {
  const floor = findFloor(world, literal(CQL_FILTER, 'floor_id'), literal(CQL_FILTER, 'admincode'));
  const [left = 0, bottom = 0, right = 0, top = 0] = BBOX.split(',').map(Number);
  const [width, height] = [Number(WIDTH), Number(HEIGHT)];
  // A floor that isn't found or has no drawing gives an empty picture of the size asked for, not
  // an error.
  if (!floor?.drawing || !floor.corner) return svg(width, height, '');
  const { x, y } = floor.corner;
  const title = `${floor.buildName} ${floor.floorName}`;
  const drawing = drawFloor(floor.drawing.width, floor.drawing.height, title);
  // Pixels for each map unit. A box of 1000,480,1040,500 at 800 by 400 gives 20 both ways; a floor
  // with its corner at 1000,500 then moves by 0 and is scaled by 2. Vertical distance counts from
  // the top, since y grows upwards on the map and downwards in SVG.
  const [across, down] = [width / (right - left), height / (top - bottom)];
  const place = `translate(${(x - left) * across} ${(top - y) * down}) scale(${across / 10} ${down / 10})`;
  return svg(width, height, `<g transform="${place}">${drawing}</g>`);
}

/** The text that a filter wants a field to equal; quotes inside it are doubled. */
function literal(filter: string, field: string) {
  // A filter of floor_id = 'a''b' gives a'b. The field goes into the pattern as it stands, so it
  // must be a plain name.
  const found = new RegExp(`\\b${field}\\s*=\\s*'((?:[^']|'')*)'`, 'i').exec(filter);
  return found?.[1]?.replaceAll("''", "'");
}

function findFloor(world: World, floorId?: string, adminCode?: string): FloorRow | undefined {
  const floor = world.floors.find(each => each.floorId === floorId && each.corner);
  const unit = world.units.find(({ value }) => value === floor?.unitId);
  // A floor counts only if it has a corner and the admin code is that of its unit.
  return unit?.adminCode === adminCode ? floor : undefined;
}

function extentOf({ drawing, corner }: FloorRow) {
  const { x = 0, y = 0 } = corner ?? {};
  const { width = 0, height = 0 } = drawing ?? {};
  // The corner is the top left one: at 1000,500 a drawing of 400 by 200 reaches to 1040 and down
  // to 480.
  return [x, y - height / 10, x + width / 10, y];
}
