import { Element } from '../../elements/element';
import { GEntityPropertyTypes } from '../../features/entities/entity-property-types';
import { Polygon } from '../../geometry/areas/polygon';
import type { Geometry } from '../../geometry/geometry';
import { LinearRing } from '../../geometry/lines/linear-ring';
import { Path } from '../../geometry/lines/path';
import { Polyline } from '../../geometry/lines/polyline';
import { Point } from '../../geometry/point';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { IShowView } from '../host';
import { takes } from '../takes';
import type { FeatureEdit } from './feature-edit';

/** Views run `sure` and `cancel` by themselves; they mean the tool that was made last. */
let latest: AddFeatureTool | undefined;

type Template = [create: (spatialReference: number) => Geometry, symbol: string];

const point: Template = [
  spatialReference => new Point({ x: 0, y: 0, spatialReference }),
  'PointFeatureSymbol',
];

const line: Template = [
  spatialReference => {
    const line = new Polyline({ spatialReference });
    line.addGeometry(new Path({ spatialReference }));
    return line;
  },
  'TrafficDamage3',
];

const area: Template = [
  spatialReference => {
    const area = new Polygon({ spatialReference });
    area.addGeometry(new LinearRing({ spatialReference }));
    return area;
  },
  'PolygonQueryDraw',
];

const { Point: POINT, MultiPoint, LineString, MultiLineString } = GEntityPropertyTypes;

/** What is drawn for a type of data. */
const templates: Record<number, Template | undefined> = {
  [POINT]: point,
  [MultiPoint]: point,
  [LineString]: line,
  [MultiLineString]: line,
  [GEntityPropertyTypes.Polygon]: area,
  [GEntityPropertyTypes.MultiPolygon]: area,
};

/** Draws the geometry of a new feature, while a view asks for its values. */
export class AddFeatureTool extends takes(DrawTool, 'symbolTable', 'spatialRef') {
  showView: IShowView;
  layer!: FeatureEdit['layer'];
  entity!: FeatureEdit['entity'];
  dataType!: number;
  sureCallback?: () => void;
  cancelCallback?: () => void;

  constructor(options: DrawToolOptions & { showView?: IShowView } = {}) {
    super({ ...options, canContinue: false });
    this.showView = options.showView!;
    latest = this;
  }

  override onClick(adding: FeatureEdit) {
    super.onClick(adding);
    const { layer, entity, dataType, sureCallback, cancelCallback } = adding;
    Object.assign(this, { layer, entity, dataType, sureCallback, cancelCallback });
    const { sure, cancel } = this;
    const answers = { sureCallback: sure, cancelCallback: cancel };
    this.showView.displayView({ dataType, entity, ...answers });
    this.switch(this.createElement(dataType));
  }

  sure() {
    latest?.sureCallback?.();
  }

  /** Takes the feature off its layer; if it isn't finished, its drawing is dropped. */
  cancel() {
    if (!latest?.entity) return;
    if (latest.isChecked()) latest.activeCommand('NoopTool');
    latest.layer.remove(latest.entity);
    latest.cancelCallback?.();
  }

  override onEndDraw({ geometry }: Element) {
    this.entity.setGeometry(geometry!);
    this.layer.addFeature(this.entity);
  }

  /** What to draw for a type of data; for most there is nothing. */
  createElement(dataType: number): Element | undefined {
    const template = templates[dataType];
    if (!template) return undefined;
    const [create, symbol] = template;
    return new Element({
      geometry: create(this.spatialRef.srid),
      symbol: this.symbolTable.find(symbol),
    });
  }
}
