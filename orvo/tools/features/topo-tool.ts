/*
 * Collects the geometries of picked graphics and hands them over together once the wanted number
 * is reached. Picks arrive in onSelectGraphic, which fills an array and then calls topoAnalysis, a
 * hook that does nothing until a derived tool overrides it. A derived tool can pass its findings
 * to render, which puts them on the results layer as elements.
 */
import { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { GeometryBag } from '../../geometry/geometry-bag';
import { GeometryType } from '../../geometry/geometry-type';
import type { ElementLayer } from '../../layers/element-layer';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { LayerType } from '../../layers/layer-type';
import type { CommandContext } from '../host';
import { SelectMultiTool } from '../selection/select-multi-tool';
import { takes } from '../takes';
import type { ToolOptions } from '../tool';

interface Options extends ToolOptions {
  /** For the results. */
  layer?: ElementLayer;
  symbolTable?: CommandContext['symbolTable'];
  /** How many geometries an analysis takes. */
  selectCount?: number;
}

const symbols: Record<number, string | undefined> = {
  [GeometryType.Point]: 'TopoSymbol',
  [GeometryType.Polyline]: 'CutLine2',
  [GeometryType.LineString]: 'TopoLine',
  [GeometryType.Polygon]: 'TopoPolygon1',
};

/** Analyses how geometries lie to one another, once so many are picked; how, the derived tools know. */
export class TopoTool extends takes(SelectMultiTool, 'symbolTable') {
  layer: ElementLayer;
  geometries: Geometry[] = [];
  /** Picked since the last analysis. */
  count = 0;
  total?: number;

  constructor(options: Options = {}) {
    const { FeatureLayer, ElementLayer, CanvasLayer } = LayerType;
    super({ ...options, layerTypes: [FeatureLayer, ElementLayer, CanvasLayer] });
    this.layer = options.layer!;
    this.symbolTable = options.symbolTable!;
    this.total = options.selectCount;
  }

  override onClick(layers?: unknown) {
    super.onClick(layers);
    // Picks left over from an unfinished round no longer count.
    this.count = 0;
  }

  override onSelectGraphic(_layer: ILayer, graphic: Graphic) {
    // Only the count goes back to 0, so a new round overwrites the old slots. With selectCount 2,
    // picks fill slots 0 and 1, the analysis runs, and the third pick replaces slot 0. The
    // analysis gets this same array, so code that needs it beyond the next pick must copy it.
    this.geometries[this.count++] = graphic.getGeometry()!;
    if (this.count !== this.total) return;
    this.topoAnalysis(this.geometries);
    this.endSelect();
  }

  topoAnalysis(_geometries: Geometry[]) {}

  endSelect() {
    this.count = 0;
  }

  /** Shows a result. Outlines are drawn as lines, even if they are areas. */
  render(geometry: Geometry, toolName?: string) {
    const { geometries } = geometry as Partial<GeometryBag>;
    // A bag is drawn member by member, and bags within bags are unpacked the same way.
    if (geometries) {
      for (const member of geometries) this.render(member);
      return;
    }
    const kind = geometry.getGeometryType();
    const isOutline = kind === GeometryType.Polygon && toolName === 'boundarytool';
    const name = isOutline ? 'TopoLine' : symbols[kind];
    // Kinds without an entry in the table, such as circles, draw nothing.
    if (name) this.layer.add(new Element({ geometry, symbol: this.symbolTable.find(name) }));
  }
}
