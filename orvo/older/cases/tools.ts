/*
 * Runs commands and tools against stub maps, layers and services. inUse calls onCreate before
 * anything else, as the commands take their host from it, and hands the command back for chaining.
 * Most of the cases are about order or side effects, so their stubs write into an array or onto
 * the map, and that record is the result.
 */
import type { Command } from '../../tools/command';
import { type Case, toolsOf } from './case';

/** Hands a command what it needs of the host. */
function inUse<C extends Command>(command: C, context: object): C {
  // The context is spread last, so a case may replace the default spatial reference, as the one
  // with 4490 does.
  command.onCreate({ spatialRef: { srid: 3857 }, ...context } as never);
  return command;
}

/** A press, or a move, somewhere. */
const pointer = [0, false, 0, 0, 0, 0, false] as const;

export const tools: Case[] = [
  [
    'whether a command that empties all layers is greyed out',
    ({ cmds }) => inUse(new cmds.ClearLayersCommand(), { map: {} }).isEnabled(),
    true,
    false,
  ],
  [
    'what goes first when an element is deleted',
    sdk => {
      const { Graphic, GraphicSelectionSet } = sdk.lys;
      const gone: string[] = [];
      // Each method only leaves a word, so the array gives the order of the calls, with the
      // tooltip in the same list.
      const layer = {
        getLayerId: () => 'plan',
        unSelect: () => gone.push('look'),
        unSelectEdit: () => gone.push('handles'),
        remove: () => gone.push('element'),
      } as never;
      const graphicSelectionSet = new GraphicSelectionSet();
      graphicSelectionSet.add(new Graphic({ layer, element: {} }));
      const tooltipWare = { remove: () => gone.push('tooltip') };
      const command = new (toolsOf(sdk).DeleteElementCommand)({ layer });
      inUse(command, { graphicSelectionSet, tooltipWare }).onClick();
      return gone;
    },
    ['handles', 'tooltip', 'element'],
    ['look', 'element', 'tooltip'],
  ],
  [
    'the cursor while something is drawn',
    ({ cmds }) => {
      // setCursor writes back to the stub, so the cursor can be read after the move.
      const map = { cursor: '', setCursor: (cursor: string) => Object.assign(map, { cursor }) };
      inUse(new cmds.DrawTool({ cursor: 'help' }), { map }).onMouseMove(...pointer);
      return map.cursor;
    },
    'crosshair',
    '',
  ],
  [
    'where what is told of lies that has no spatial reference',
    sdk => {
      const measured: unknown[] = [];
      const note = (geometry: { spatialReference?: number }) =>
        measured.push(geometry.spatialReference);
      // Both ways of measuring make the same note, so it does not matter which one the tool picks.
      // The async one notes at once too, since an async function runs up to its first await when
      // called.
      const service = { length: note, length2D: async (line: object) => note(line) } as never;
      const { IdentifyFeatureTool } = toolsOf(sdk);
      const tool = inUse(new IdentifyFeatureTool(), { spatialRef: { srid: 4490 } });
      tool.featureDes = () => {};
      const [line, point] = ['linestring(0 0,1 1)', 'point(1 2)'].map(text => {
        return { geometry: sdk.geom.GeometryFormatter.fromWKT(text) };
      });
      // The line starts with no spatial reference. The service should be given 4490 from the host
      // while the line itself stays without one, which is why both are returned.
      tool.showLength({} as never, line, false, service);
      return [
        measured,
        line!.geometry!.spatialReference,
        tool.shapeDes({} as never, point, false, []),
      ];
    },
    [
      [4490],
      undefined,
      [
        ['经度', '1.0000'],
        ['纬度', '2.0000'],
      ],
    ],
  ],
  [
    'when the editing of an element ends',
    ({ cmds, ele, geom }) => {
      const layer = { hitTest() {}, add() {}, selectEdit() {}, clear() {} } as never;
      const map = { stopDragPan() {}, resumeDragPan() {}, setCursor() {}, findLayer: () => layer };
      const tool = inUse(new cmds.DrawEditTool({ drawLayer: layer }), { map });
      const ended: unknown[] = [];
      // Notes the name of the element the tool reports; a call without an element leaves undefined
      // in the list.
      tool.onEndDraw = element => ended.push(element?.name);
      for (const name of ['first', 'second']) {
        tool.switch(new ele.Element({ name, geometry: new geom.Point() }));
      }
      // From here on nothing can be edited, so the press starts no new editing.
      tool.canEdit = () => false;
      tool.onMouseDown(...pointer);
      // A marker that separates what was reported up to and during the press from what deactivate
      // reports.
      ended.push('pressed');
      tool.deactivate();
      return ended;
    },
    ['first', 'second', 'pressed', undefined],
    ['pressed', 'second'],
  ],
];
