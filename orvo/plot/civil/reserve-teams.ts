/*
 * Defines the reserve teams, whose frame is an ellipse behind the start of the curve. teamsIn
 * takes the ellipse once and returns the maker that every class here extends. Emblems are lists of
 * strokes in frame coordinates, some shared with other teams and some written in place.
 */
import type { EmblemFrame } from '../geometry/emblem';
import {
  blockade,
  disguise,
  firefighting,
  medical,
  prevention,
  rescue,
  teamsIn,
} from './team-symbol';

/**
 * This runs while the module loads; it can name ellipse early because function declarations are
 * hoisted.
 */
const team = teamsIn(ellipse);

/** A place every degree, from the start of the curve round its right side. */
function ellipse(box: EmblemFrame) {
  return box(
    ...Array.from({ length: 361 }, (_, degree): [number, number] => {
      // The remainder makes the last place equal to the first, so the ring closes exactly. At 0
      // degrees the place is [0.5, 0], at 90 it is [0, 1.5] and at 180 it is [0.5, 3].
      const angle = ((degree % 360) * Math.PI) / 180;
      return [0.5 - Math.sin(angle) / 2, 1.5 - 1.5 * Math.cos(angle)];
    }),
  );
}

export class CivilDefenceReserveTeam extends team({
  $type: 'CivildefenseReserveTeam',
  label: 'inside',
}) {}

export class RescueReserveTeam extends team({ $type: 'RescueReserveTeam', emblem: rescue }) {}

export class MedicalReverseTeam extends team({ $type: 'MedicalReserveTeam', emblem: medical }) {}

export class PreventionReserveTeam extends team({
  $type: 'PreventionReserveTeam',
  emblem: prevention,
  mirrors: true,
}) {}

export class SecurityBlockAdeReserver extends team({
  $type: 'SecurityBlockadeReserver',
  emblem: blockade(0.6),
}) {}

export class CommunicateReserveTeam extends team({
  $type: 'ComunicateReserveTeam',
  // A half turn about [0.5, 1.5] maps this zigzag onto itself, so it needs no mirroring on a curve
  // that starts to the left.
  emblem: box => [box([0.3, 2.25], [0.7, 1.65], [0.3, 1.35], [0.7, 0.75])],
}) {}

export class TransportReserveTeam extends team({
  $type: 'TransportReserveTeam',
  // The first place is repeated to close the outline.
  emblem: box => [
    box(
      [0.25, 0.75],
      [0.25, 2.25],
      [0.75, 2.25],
      [0.75, 1.35],
      [0.7, 1.35],
      [0.5, 0.9],
      [0.5, 0.75],
      [0.25, 0.75],
    ),
  ],
  mirrors: true,
}) {}

export class FireFightingReserve extends team({
  $type: 'FirefightingReserve',
  emblem: firefighting(0.7),
}) {}

export class DisguiseReserveTeam extends team({
  $type: 'DisguiseReserveTeam',
  emblem: disguise,
  mirrors: true,
}) {}

export class MaterialSupportReserve extends team({
  $type: 'MaterialSupportReserve',
  emblem: box => [box([0.7, 1.8], [0.7, 1.05], [0.3, 1.8], [0.3, 1.05])],
}) {}
