/*
 * Draws a made-up floor plan as SVG text from nothing but a size and a title, so the same input
 * gives the same picture. drawFloor splits the height into corridors, roomsAlong shares out the
 * width on each side of them, and drawRoom draws each room with its door towards the corridor.
 */
import { box, label, path } from './svg.ts';

const uses = [
  '办公室',
  '会议室',
  '配电间',
  '办公室',
  '值班室',
  '库房',
  '卫生间',
  '档案室',
  '茶水间',
];
const widths = [3, 4, 2, 3, 2, 3, 2, 3, 2];
const wall = '#3c4654';
const colours: Record<string, string> = {
  楼梯间: '#dfe5ec',
  配电间: '#fdebc8',
  卫生间: '#d8eef6',
  会议室: '#e5f1de',
};

interface Room {
  use: string;
  x: number;
  width: number;
}

/** One or more corridors with rooms on both sides, staircases at its ends; as SVG elements. */
export function drawFloor(width: number, height: number, title: string) {
  const margin = Math.min(width, height) * 0.03;
  // One corridor for about 900 pixels of height, but at least one: 3000 gives round(3.33) = 3.
  const corridors = Math.max(1, Math.round(height / 900));
  const depth = (height - 2 * margin) / corridors;
  const line = depth / 160;
  const wings = Array.from({ length: corridors }, (_, index) => {
    const top = margin + index * depth;
    // Rooms take 40% of the depth on each side, which leaves 20% for the corridor between them.
    const size = depth * 0.4;
    // Side numbers run on over the corridors, even for the upper row and odd for the lower, so
    // that rows begin with different uses.
    const rooms = (side: number) => roomsAlong(margin, width - 2 * margin, size, index * 2 + side);
    return [
      ...rooms(0).map(room => drawRoom(room, top, size, 'below', line)),
      ...rooms(1).map(room => drawRoom(room, top + depth - size, size, 'above', line)),
      label(width / 2, top + depth / 2, depth * 0.07, index ? '走廊' : title, { fill: '#6b7785' }),
    ].join('');
  });
  const outline = { fill: '#fff', stroke: wall, 'stroke-width': line * 2 };
  return box(margin, margin, width - 2 * margin, height - 2 * margin, outline) + wings.join('');
}

/** Rooms of different widths that fill one side of a corridor. */
function roomsAlong(start: number, length: number, depth: number, side: number): Room[] {
  // At 1600x900 the length is 1546 and the depth 338.4, so round(4.57) = 5 rooms.
  const count = Math.max(4, Math.round(length / depth));
  const kinds = Array.from({ length: count }, (_, index) => {
    const isEnd = side % 2 === 0 && (index === 0 || index === count - 1);
    const kind = (index + side * 4) % uses.length;
    return isEnd ? { use: '楼梯间', share: 2 } : { use: uses[kind]!, share: widths[kind]! };
  });
  // Shares are relative. With 2 + 4 + 2 + 3 + 2 = 13 on the upper side, one share is 1546 / 13,
  // about 119 pixels, and the rooms fill the length exactly.
  const unit = length / kinds.reduce((sum, { share }) => sum + share, 0);
  let x = start;
  return kinds.map(({ use, share }) => {
    const room = { use, x, width: share * unit };
    x += room.width;
    return room;
  });
}

function drawRoom(
  { use, x, width }: Room,
  top: number,
  depth: number,
  corridor: 'above' | 'below',
  line: number,
) {
  const door = Math.min(width, depth) * 0.22;
  const side = corridor === 'below' ? top + depth : top;
  // In SVG, y grows downwards, so a door in a room's lower wall opens with a negative step.
  const inward = corridor === 'below' ? -door : door;
  const hinge = x + width * 0.2;
  const size = Math.min(width / 5, depth / 5);
  // Order matters: the white stroke must come after the box to cut the door's gap into its wall,
  // and the label goes on top.
  return [
    box(x, top, width, depth, {
      fill: colours[use] ?? '#f6f7f9',
      stroke: wall,
      'stroke-width': line,
    }),
    path(`M${n(hinge)} ${n(side)}h${n(door)}`, { stroke: '#fff', 'stroke-width': line * 1.6 }),
    path(
      `M${n(hinge)} ${n(side)}v${n(inward)}a${n(door)} ${n(door)} 0 0 ${corridor === 'below' ? 1 : 0} ${n(door)} ${n(-inward)}`,
      { fill: 'none', stroke: '#8a94a0', 'stroke-width': line / 2 },
    ),
    use === '楼梯间' ? stairs(x, top, width, depth, line) : '',
    label(x + width / 2, top + depth / 2, size, use, { fill: '#2b3440' }),
  ].join('');
}

/**
 * Three steps near each end leave the middle, from 0.28 to 0.72 of the depth, free for the label.
 */
const stairs = (x: number, top: number, width: number, depth: number, line: number) =>
  path(
    [0.12, 0.2, 0.28, 0.72, 0.8, 0.88]
      .map(part => `M${n(x + width * 0.15)} ${n(top + depth * part)}h${n(width * 0.7)}`)
      .join(''),
    { stroke: '#9aa5b1', 'stroke-width': line / 2 },
  );

const n = (value: number) => value.toFixed(1);
