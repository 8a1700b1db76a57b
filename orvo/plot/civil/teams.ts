/*
 * Defines the teams whose frame is a rectangle behind the start of the curve. One call of teamsIn
 * fixes that frame, and the classes add an emblem, a text mark or both. The repair teams go
 * through a second maker, since they share emblem and label and differ only in their $type.
 */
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
 * The first number runs across from right to left, the second backwards from the start. For a
 * curve from 0 0 along x, [0, 3] lands on -3 -0.75. The first corner is repeated to close the
 * frame.
 */
const team = teamsIn(box => box([0, 0], [0, 3], [1, 3], [1, 0], [0, 0]));

/**
 * The emblem needs no mirroring because it is symmetric about the middle of the frame; the label
 * beside it does change sides.
 */
const repairTeam = ($type: string) => team({ $type, emblem: rescue, label: 'beside' });

export class Disguise extends team({ $type: 'Disguise', emblem: disguise, mirrors: true }) {}

export class Rescue extends team({ $type: 'Rescue', emblem: rescue }) {}

export class MedicalTeam extends team({ $type: 'MedicalTeam', emblem: medical }) {}

export class PreventionTeam extends team({
  $type: 'PreventionTeam',
  emblem: prevention,
  mirrors: true,
}) {}

export class SecurityBlockAde extends team({ $type: 'SecurityBlockade', emblem: blockade(0.9) }) {}

export class CommunicateTeam extends team({
  $type: 'ComunicateTeam',
  // A half turn about the middle of the frame leaves the zigzag unchanged, since 2.46 and 0.54 lie
  // equally far from 1.5.
  emblem: box => [box([0.2, 2.46], [0.8, 1.65], [0.2, 1.35], [0.8, 0.54])],
}) {}

export class FireFightingTeam extends team({
  $type: 'FirefightingTeam',
  emblem: firefighting(0.75),
}) {}

export class MaterialSupport extends team({
  $type: 'MaterialSupport',
  emblem: box => [box([0.8, 1.95], [0.8, 0.9], [0.2, 1.95], [0.2, 0.9])],
}) {}

export class ElectricRepairTeam extends repairTeam('ElectricRepairTeam') {}

export class WaterwayRepairTeam extends repairTeam('WaterwayRepairTeam') {}

export class PipeLineRepairTeam extends repairTeam('PipelineRepairTeam') {}

export class GaspipeRepairTeam extends repairTeam('GaspipeRepairTeam') {}

export class RailRoadRepairTeam extends repairTeam('RailroadRepairTeam') {}

export class HighwayRepairTeam extends repairTeam('HighwayRepairTeam') {}

export class BridgeRepairTeam extends repairTeam('BridgeRepairTeam') {}

export class TransportTeam extends team({
  $type: 'TransportTeam',
  // The shape differs between its two sides, so without mirroring it would stand upside down on a
  // curve that starts to the left.
  emblem: box => [
    box(
      [0.2, 0.6],
      [0.2, 2.4],
      [0.8, 2.4],
      [0.8, 1.2],
      [0.75, 1.2],
      [0.5, 0.75],
      [0.5, 0.6],
      [0.2, 0.6],
    ),
  ],
  mirrors: true,
}) {}

export class CivilDefenceTeam extends team({ $type: 'CivildefenseTeam', label: 'inside' }) {}
