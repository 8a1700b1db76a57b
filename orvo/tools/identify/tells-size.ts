/*
 * Adds measuring and describing to a selection tool class. `identify` sorts the found object by
 * its shape: areas and lines go to the measuring service and are described in its callback, points
 * are described at once. Describing means calling the tool's own `elementDes` or `featureDes`,
 * which in turn calls `shapeDes` to turn the measured texts into labelled lines. `measures`
 * therefore has to keep its order on the way: perimeter then area, or the length alone.
 */
import { lastBase } from '../../core/mix';
import type { Class } from '../../core/sdk-object';
import { geometryOf } from '../../features/row';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import type { Point } from '../../geometry/point';
import { isGeographic } from '../../geometry/spatial-reference';
import type { ILayer } from '../../layers/layer';
import type { Description } from '../description';
import { areaText, lengthText } from '../measure-texts';
import type { SelectTool } from '../selection/select-tool';
import { type MeasuringService, measureArea, measureLine } from './host-services';
import { type Identifying, identifies } from './identifies';
import { shapeOf } from './shapes';

/** What is told of, on its layer; `named` by the host, or pressed. */
type Told = [layer: ILayer, found: object | undefined, named: boolean];
/**
 * Adds the service to what is told, so that a caller may measure with another one than the tool's
 * own.
 */
type Measured = [...told: Told, service: MeasuringService];
/** A line has its length, an area its perimeter and its size. */
type Described = [...told: Told, measures: string[]];

/** What tools share that tell how large something is, or where it lies. */
export interface TellingSize extends Identifying {
  /** Has something measured, and then described by the tool. */
  showLengthAndArea(...measured: Measured): void;
  showArea(...measured: Measured): void;
  showLength(...measured: Measured): void;
  area(squareMetres: number): string;
  length(metres: number): string;
  shapeDes(...described: Described): Description;
}

/** @param link the tool describes what it selects in its operation `elementDes` or `featureDes` */
/* @__NO_SIDE_EFFECTS__ */
export function tellsSize<Base extends Class<SelectTool>>(
  Base: Base,
  link: 'element' | 'feature',
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & TellingSize {
  const Identifies = identifies(Base as Class<SelectTool>, link);
  class TellsSize extends (Identifies as Class<SelectTool & Identifying>) implements TellingSize {
    static readonly [lastBase] = Base;

    override identify(...told: Told) {
      // `measureService` is read at each call, so the service of that moment is used.
      this.showLengthAndArea(...told, this.measureService);
    }

    showLengthAndArea(...measured: Measured) {
      const [layer, found, named] = measured;
      // A missing geometry or a kind without a shape gives undefined. None of the three branches
      // then runs, and nothing is described.
      const shape = shapeOf(geometryOf(found));
      if (shape === 'area') this.showArea(...measured);
      if (shape === 'line') this.showLength(...measured);
      // Nothing to measure for a point; `shapeDes` reads its coordinates from the geometry.
      if (shape === 'point') this.describe(layer, found, named, []);
    }

    showArea(...[layer, found, named, service]: Measured) {
      // The assertion holds when the call comes from `showLengthAndArea`, which has found an area
      // by then; a direct caller must see to that itself.
      measureArea(this.placed(found)!, service, (perimeter, area) =>
        this.describe(layer, found, named, [this.length(perimeter), this.area(area)]),
      );
    }

    showLength(...[layer, found, named, service]: Measured) {
      measureLine(this.placed(found)!, service, length =>
        this.describe(layer, found, named, [this.length(length)]),
      );
    }

    /** What has no spatial reference of its own lies in the map's. */
    private placed(found?: object): Geometry | null | undefined {
      const geometry = geometryOf(found);
      if (!geometry || geometry.getSpatialReference()) return geometry;
      // The reference is set on a copy, so the geometry of the found object stays as it was.
      const placed = geometry.copy();
      placed.setSpatialReference(this.spatialRef?.srid);
      return placed;
    }

    private describe(...described: Described) {
      const tool = this as unknown as Record<string, (...described: Described) => void>;
      // The name is put together from `link`: 'element' leads to `elementDes`, 'feature' to
      // `featureDes`. A tool that lacks the method fails here at run time, as the cast hides it
      // from the type checker.
      tool[`${link}Des`]!(...described);
    }

    area(squareMetres: number) {
      return areaText(squareMetres);
    }

    length(metres: number) {
      return lengthText(metres);
    }

    shapeDes(...[, found, , measures]: Described): Description {
      const geometry = this.placed(found);
      // Texts that are ready to show, in the order that `showArea` or `showLength` gave them; for
      // a point the list is empty.
      const [first, second] = measures;
      if (shapeOf(geometry) === 'area') {
        return [
          ['周长', first],
          ['面积', second],
        ];
      }
      if (shapeOf(geometry) === 'line') return [['长度', first]];
      // A multipoint counts as a point in `shapeOf` but has no single x and y, so it adds no
      // lines, and the tool's other lines are still shown.
      if (geometry?.getGeometryType() !== GeometryType.Point) return [];
      const { x, y } = geometry as Point;
      // Uses the placed geometry, so a point without a reference is labelled by the map's.
      const isInDegrees = isGeographic(geometry.getSpatialReference());
      // Four decimals: in degrees, an x of 116.391283 is shown as "116.3913".
      return [
        [isInDegrees ? '经度' : 'X ', x.toFixed(4)],
        [isInDegrees ? '纬度' : 'Y ', y.toFixed(4)],
      ];
    }
  }
  // The cast lets the declared return type stand, which joins the instance type of the given base
  // with `TellingSize`.
  return TellsSize as never;
}
