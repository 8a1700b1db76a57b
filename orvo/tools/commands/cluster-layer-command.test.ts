/*
 * Drives the cluster command through a failed request, an empty answer and two overlapping
 * requests, with a stubbed query that takes its answers from a list. After that a further click
 * must neither ask again nor add a second layer.
 */
import { expect, test, vi } from 'vitest';
import { Feature } from '../../features/feature';
import { Point } from '../../geometry/point';
import { IMap } from '../../map/i-map';
import { ProjectService } from '../../measure/project-service';
import { ClusterLayerCommand } from './cluster-layer-command';

test('points are asked for until there are some, and shown once', async () => {
  const map = new IMap();
  const point = new Feature({ geometry: new Point({ x: 1, spatialReference: 4326 }) });
  // Null makes the query fail, while an empty list is still a success without points.
  const answers = [null, [], [point], [point]];
  const query = vi.fn((_table, _filter, done, failed) => {
    const features = answers.shift();
    return features ? done({ features }) : failed('away');
  });
  const [error, close] = [vi.fn(), vi.fn()];
  const command = new ClusterLayerCommand();
  command.onCreate({
    ...{ map, spatialRef: { srid: 3857 }, promptbox: { error } },
    ...{ featureClassService: { query }, projectService: new ProjectService() },
    progress: { show() {}, close, status: () => false },
  } as never);
  const click = async (times: number) => {
    close.mockClear();
    // Two clicks in a row both find the layer empty, so both ask. The second answer replaces the
    // first, which leaves one point, not two.
    for (let time = 0; time < times; time++) command.onClick();
    await vi.waitFor(() => expect(close).toHaveBeenCalledTimes(times));
    return command.clusterLayer!.elements;
  };
  expect(await click(1)).toEqual([]);
  expect(error).toHaveBeenCalledWith('查询失败！');
  expect(await click(1)).toEqual([]);
  expect(command.isEnabled()).toBe(false);
  // One degree of longitude is about 111319.49 metres in 3857, so the point was transformed.
  expect(await click(2)).toMatchObject([{ geometry: { x: expect.closeTo(111319.49, 2) } }]);

  command.onClick();
  // Still four requests, 1 + 1 + 2, because a filled layer ends the click early.
  expect([query.mock.calls.length, command.isEnabled()]).toEqual([4, true]);
  expect([map.layers, command.clusterLayer!.visible]).toEqual([[command.clusterLayer], false]);
});
