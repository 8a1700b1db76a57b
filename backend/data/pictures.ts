import { drawFloor } from '../drawings/floor.ts';
import { drawSite } from '../drawings/site.ts';
import { box, svg } from '../drawings/svg.ts';
import type { World } from './world.ts';

/** A file that was sent in, or a drawing made when it is asked for. */
export type Picture = File | (() => string);

/** The plan pictures of all floors and the aerial views, by their paths. */
export function plans({ units, buildings, floors }: World): [string, Picture][] {
  const nameOf = (id: string) => units.find(({ value }) => value === id)?.label ?? '';
  return [
    ...floors
      .filter(floor => floor.floorAreaImg)
      .map((floor): [string, Picture] => {
        const { width = 0, height = 0 } = floor.drawing ?? {};
        const title = `${nameOf(floor.unitId)} ${floor.buildName} ${floor.floorName}`;
        const paper = box(0, 0, width, height, { fill: '#fff' });
        const plan = () => svg(width, height, paper + drawFloor(width, height, title));
        return [`/image/floorImage/${floor.floorAreaImg}`, plan];
      }),
    ...units
      .filter(unit => unit.hasAerialView)
      .map(({ value, label }): [string, Picture] => {
        const names = buildings.filter(each => each.unitId === value).map(each => each.buildName);
        return [`/image/floorImage/${value}/nkt.jpg`, () => drawSite(label, names)];
      }),
  ];
}
