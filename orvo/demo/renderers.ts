/*
 * Shows the same three houses under different renderers, so that only the drawing differs. Each
 * entry builds its renderer and passes it to `houses`, which makes a new feature layer with its
 * own geometries and values; only the field definitions are shared. The dots and charts also need
 * the map, which the caller passes in.
 */
import orvo from '..';
import { type Create, fill } from './layers';

const { ClassBreaksRenderer, DotDensityRenderer, SimpleRenderer, UniqueValueRenderer } =
  orvo.render;
const { Color, SimpleMarkerSymbol } = orvo.sfs;
const { Feature, Field, Fields } = orvo.fea;
type Renderer = InstanceType<typeof orvo.render.FeatureRenderer>;

const fields = new Fields();
for (const name of ['alarms', 'devices']) fields.add(new Field({ name }));

/** Three houses, with 1, 2 and 3 alarms from 3 devices. */
function houses(x: number, y: number, renderer: Renderer) {
  const layer = new orvo.lys.FeatureLayer();
  for (const alarms of [1, 2, 3]) {
    // Houses are 20 wide with gaps of 2: for x = 0 they span -32 to -12, -10 to 10 and 12 to 32.
    const [left, right] = [x + alarms * 22 - 54, x + alarms * 22 - 34];
    const geometry = new orvo.geom.Polygon();
    // The first corner comes again at the end to close the ring.
    const corners = [
      [left, y - 20],
      [right, y - 20],
      [right, y + 20],
      [left, y + 20],
      [left, y - 20],
    ];
    const shell = new orvo.geom.Ring();
    for (const [x, y] of corners) shell.addPoint(new orvo.geom.Point({ x, y }));
    geometry.setShell(shell);
    const house = new Feature(fields);
    house.geometry = geometry;
    house.setValue('alarms', alarms);
    house.setValue('devices', 3);
    layer.add(house);
  }
  layer.render(renderer);
  return layer;
}

/** The same features as each renderer has them. */
export const renderers: Record<string, Create> = {
  'one symbol': (x, y) => houses(x, y, new SimpleRenderer({ symbol: fill('#9bd') })),

  'by value'(x, y) {
    const renderer = new UniqueValueRenderer({ fieldName: 'alarms' });
    // Places count from 0 but alarms from 1, so `#7b7` goes to 1 alarm, `#fc6` to 2 and `#c33` to
    // 3.
    for (const [place, color] of ['#7b7', '#fc6', '#c33'].entries()) {
      renderer.addValue(new orvo.render.UniqueValueInfo({ value: place + 1, symbol: fill(color) }));
    }
    return houses(x, y, renderer);
  },

  'by class'(x, y) {
    // Ramp and renderer both have 3 steps, so there is a colour for each class; change them
    // together.
    const colorRamp = new orvo.render.ColorRamp({ fromColor: '#803', toColor: '#fdc', size: 3 });
    const range = { minDataValue: 0, maxDataValue: 3 };
    const renderer = new ClassBreaksRenderer({
      fieldName: 'alarms',
      grade: 3,
      colorRamp,
      ...range,
    });
    return houses(x, y, renderer);
  },

  dots(x, y, map) {
    const fillColor = Color.fromHex('#c33');
    const symbol = new SimpleMarkerSymbol({ size: 1.5, fillColor, borderColor: fillColor });
    const layerCreator = new orvo.lys.LayerCreator();
    const options = { fieldName: 'alarms', dotValue: 0.1, map, layerCreator, symbol };
    return houses(x, y, new DotDensityRenderer(options));
  },

  charts(x, y, map) {
    const chartTemplate = new orvo.render.BarChart({
      fields: ['alarms', 'devices'].map(name => ({ name, alias: name })),
      options: { color: ['#c33', '#69c'] },
      style: { width: '20px', height: '40px' },
    });
    return houses(x, y, new orvo.render.ChartRenderer({ chartTemplate, map }));
  },
};
