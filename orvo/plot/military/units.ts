/*
 * Builds arrow symbols that differ only in their names and emblem strokes. One factory makes a
 * smooth route of the three control points and hands a frame at its start to the emblem function.
 * The strokes come back as paths and join the route and the box in one set of lines.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { smoothRoute } from '../control-points';
import { type EmblemFrame, emblemFrame } from '../geometry/emblem';
import { area, lines } from '../geometry/parts';
import { plotSymbol } from '../plot-symbol';

/** A curve with an arrow head that starts in a square box with the emblem of the unit. */
const unit = ($type: string, type: string, emblem: (box: EmblemFrame) => Coordinates[][]) =>
  plotSymbol({
    $type,
    type,
    points: [3, 3],
    from: smoothRoute,
    // Only the arrow head takes the scale; route, box and emblem keep their size.
    draw(route, scale) {
      // In the frame the first number runs from 0 to 1 across the route, the second from 0 to 2
      // backwards from its start. On a level route from 0 0 to 310 0, [0.3, 0.8] lands on -8 -4.
      const box = emblemFrame(route, 2);
      return [
        area(route.head(route.headWidth(scale))),
        lines(route.points, box([0, 0], [0, 2], [1, 2], [1, 0], [0, 0]), ...emblem(box)),
      ];
    },
  });

export class ArmyAlgorithm extends unit('ArmyAlgorithm', 'armyalgorithm', box => [
  box([0.3, 0.8], [0.7, 1]),
  box([0.3, 1.6], [0.7, 1.2]),
  box([0.5, 0.2], [0.5, 0.7]),
]) {}

export class ArsenalProperty extends unit('ArsenalAlgorithm', 'arsenal', box => [
  box([0.2, 1.6], [0.8, 1.3], [0.2, 1], [0.8, 0.7], [0.2, 0.4]),
]) {}

export class ExpertProtectAlgorithm extends unit('ExpertProtectAlgorithm', 'expert', box => [
  box([0.2, 0.6], [0.2, 1.4], [0.8, 1.4], [0.8, 0.6]),
  box([0.5, 1.4], [0.5, 0.6]),
]) {}

/**
 * The stroke ends on its first point because lines don't close by themselves.
 */
export class FireProtectAlgorithm extends unit('FireProtectAlgorithm', 'fireprotect', box => [
  box([0.2, 1.6], [0.2, 0.6], [0.8, 1], [0.2, 1.6]),
]) {}

export class MedicalCureAlgorithm extends unit('MedicalCureAlgorithm', 'medical', box => [
  box([0.5, 1.8], [0.5, 0.2]),
  box([0.1, 1], [0.9, 1]),
]) {}

export class PowerRepairAlgorithm extends unit('PowerRepairAlgorithm', 'power', box => [
  box([0.7, 1.8], [0.3, 1], [0.7, 1], [0.3, 0.2]),
]) {}

export class ProchymicAlgorithm extends unit('ProChymicAlgorithm', 'prochymicproperty', box => [
  box([0.2, 1.4], [0.3, 1.6], [0.7, 0.4], [0.5, 1], [0.3, 0.4], [0.5, 1], [0.7, 1.6], [0.8, 1.4]),
]) {}

export class ProjectAlgorithm extends unit('ProjectAlgorithm', 'projectproperty', box => [
  box([0.2, 0.6], [0.2, 1.4]),
  box([0.8, 1.6], [0.8, 0.4]),
  box([0.2, 1], [0.8, 1]),
]) {}

export class ProsuccorAlgorithm extends unit('ProSuccorAlgorithm', 'power', box => [
  box([0.5, 1.6], [0.2, 1], [0.5, 0.4], [0.8, 1], [0.5, 1.6]),
]) {}
