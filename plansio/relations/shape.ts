import { HasInterface } from '../frame/marks.ts';
import type { Sides } from '../frame/math.ts';
import type { Curve } from '../geometry/curve.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import type { Polygon } from '../geometry/polygon.ts';
import { NodeList } from './node-lists.ts';

type NameOf<Member> = Member extends `e${infer Name}` ? Name : never;
/** A kind by its name in `GeometryType`, without the `e`. */
export type KindName = NameOf<keyof typeof kinds>;

const names = new Map(
  Object.entries(kinds).map(([member, { code }]) => [code as number, member.slice(1) as KindName]),
);

/** A geometry as relations see it. Its nodes are asked for once, however many rules look at them. */
export class Shape<Of extends Geometry = Geometry> {
  readonly geometry: Of;
  /** What to take the geometry for; undefined where it is of no known kind. */
  readonly kind: KindName | undefined;
  private ownParts?: Shape[];
  private ownOutline?: NodeList[];

  constructor(geometry: Of, kind = names.get(geometry.getGeometryType())) {
    this.geometry = geometry;
    this.kind = kind;
  }

  get isArea(): boolean {
    return !!this.kind && kinds[`e${this.kind}`].dimension === 2;
  }

  get sides(): Sides {
    if (HasInterface(this.geometry, interfaces.IPoint)) {
      const [x, y] = [this.geometry.getX(), this.geometry.getY()];
      return [x, y, x, y];
    }
    const box = HasInterface(this.geometry, interfaces.IBoundingBox)
      ? this.geometry
      : this.geometry.getEnvelope();
    return [box.getLeft(), box.getTop(), box.getRight(), box.getBottom()];
  }

  /** The members of a collection that are not empty. */
  get parts(): Shape[] {
    this.ownParts ??= HasInterface(this.geometry, interfaces.IGeometryCollection)
      ? this.geometry
          .getItems()
          .filter(item => !item.getIsEmpty())
          .map(item => new Shape(item))
      : [];
    return this.ownParts;
  }

  /** The nodes of a line, or the closed rings of an area, the outer one first. */
  get outline(): NodeList[] {
    this.ownOutline ??= this.measureOutline();
    return this.ownOutline;
  }

  private measureOutline(): NodeList[] {
    if (this.kind === 'Polygon') {
      const polygon = this.geometry as Geometry as Polygon;
      const holes = polygon.getInteriorRings().filter(ring => !ring.getIsEmpty());
      return [polygon.getExteriorRing()!, ...holes].map(ringOf);
    }
    const line = this.geometry as Geometry as Curve;
    return [this.kind === 'Region' ? ringOf(line) : new NodeList(line.QueryNodes())];
  }
}

function ringOf(region: Curve): NodeList {
  const nodes = region.QueryNodes();
  const isClosed = !nodes.length || nodes[0].Equals(nodes[nodes.length - 1]);
  return new NodeList(isClosed ? nodes : [...nodes, nodes[0]]);
}
