import type { CompositeElement } from '../../elements/composite-element';
import type { ElementBase } from '../../elements/element-base';
import { withMembers } from '../../elements/kinds';
import { type Canvas, placeAt, zIndexOf } from './drawn-feature';

/** What has left a group since it was drawn leaves the map, and what has joined it appears. */
export function followMembers(canvas: Canvas, group: CompositeElement) {
  const feature = canvas.lookup(group);
  const { Members: drawn } = feature ?? {};
  const { elements: members } = group;
  const isAsDrawn = members.length === drawn?.length && members.every((m, at) => m === drawn[at]);
  if (!feature || !drawn || isAsDrawn) return;
  const gone = [...drawn];
  const come = members.filter(member => {
    // A newer version of the group has members of its own, drawn by the same features.
    const shape = canvas.lookup(member);
    const place = gone.findIndex(
      other => other === member || (shape && canvas.lookup(other) === shape),
    );
    if (place >= 0) gone.splice(place, 1);
    return place < 0;
  });
  for (const member of gone) canvas.removeElement.remove(member);
  add(canvas, come, highestOf(canvas, group));
  feature.Members = [...members];
}

/** Else they could lie beneath the group that they have joined. */
function add(canvas: Canvas, come: ElementBase[], zIndex?: number) {
  const parts = come.flatMap(withMembers);
  for (const part of parts) canvas.index.forget(part);
  for (const member of come) canvas.addElement.add(member);
  if (zIndex === undefined) return;
  for (const part of parts) {
    const feature = canvas.lookup(part);
    if (feature) placeAt(feature, zIndex);
  }
}

function highestOf(canvas: Canvas, group: CompositeElement): number | undefined {
  const places = withMembers(group).flatMap(member => zIndexOf(canvas.lookup(member)) ?? []);
  return places.length ? Math.max(...places) : undefined;
}
