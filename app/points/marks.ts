import Circle from 'ol/style/Circle.js';
import Fill from 'ol/style/Fill.js';
import Icon from 'ol/style/Icon.js';
import RegularShape from 'ol/style/RegularShape.js';
import Stroke from 'ol/style/Stroke.js';
import Style from 'ol/style/Style.js';
import { stored } from '../common/session.ts';

/** The point that the installer marks: a red cross of 28 × 28 pixels, on a disc that the icons around it can't hide. */
export const cross = [
  new Style({
    image: new Circle({
      radius: 17,
      fill: new Fill({ color: '#fff' }),
      stroke: new Stroke({ color: '#f00', width: 2 }),
    }),
  }),
  new Style({
    image: new RegularShape({
      points: 4,
      radius: 14,
      radius2: 0,
      stroke: new Stroke({ color: '#f00', width: 2, lineCap: 'butt' }),
    }),
  }),
];

/** For types without an icon. */
const dot = new Style({
  image: new Circle({
    radius: 6,
    fill: new Fill({ color: '#1769d2' }),
    stroke: new Stroke({ color: '#fff', width: 2 }),
  }),
});

/** Gives the mark of each device type; devices of one type share it. */
export function deviceMarks(): (typeId: string) => Style {
  const table: Record<string, { icon?: string }> = JSON.parse(stored('deviceIcons') || '{}');
  const marks = new Map<string, Style>();
  return typeId => {
    const icon = table[typeId]?.icon;
    if (!icon) return dot;
    const mark = marks.get(typeId) ?? iconMark(icon);
    marks.set(typeId, mark);
    return mark;
  };
}

const iconMark = (icon: string) =>
  new Style({
    image: new Icon({ src: `data:image/png;base64,${icon}`, width: 16, height: 20 }),
  });
