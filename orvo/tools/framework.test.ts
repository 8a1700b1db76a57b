/*
 * Checks how commands and tools work together with a manager, a map and the host's services, and
 * tests the small helpers that tools share. Tests that need running commands build them with
 * host(), which hands one context to the manager that holds them. The others call a helper
 * directly, with simple objects in place of the host's services.
 */
import { expect, test, vi } from 'vitest';
import orvo from '..';
import { IMap } from '../map/i-map';
import { Command, CommandManager, CommandNotify, NoopTool, Tool } from '.';
import { confirmed } from './confirmed';
import { contentOf } from './description';
import { atFinish } from './finish';
import type { CommandContext } from './host';
import { areaText, lengthText } from './measure-texts';
import { withProgress } from './with-progress';

/**
 * Remembers the cursor it is given, so that tests can read it back.
 */
class TestMap extends IMap {
  setCursor(cursor?: string) {
    this.cursor = cursor;
  }
}

function host(...commands: Command[]) {
  const manager = new CommandManager();
  for (const command of commands) manager.add(command);
  const map = new TestMap();
  // The notifier gets the manager so that a tool's activeCommand can reach the other commands by
  // their names.
  manager.onCreate({ map, commandNotify: new CommandNotify({ manager }) } as never);
  return { map, manager };
}

test('a tool that is run takes the map from the one before', () => {
  const [first, second] = [new Tool({ id: 'first', cursor: 'help' }), new Tool({ id: 'second' })];
  const { map } = host(first, second, new NoopTool({ id: 'NoopTool' }));
  const leave = vi.spyOn(first, 'deactivate');
  first.activeCommand('first');
  // Running the active tool a second time must not end it, which the spy on deactivate would
  // notice.
  first.activeCommand('first');
  expect([map.tool, map.cursor, first.isChecked()]).toEqual([first, 'help', true]);
  expect(leave).not.toHaveBeenCalled();

  first.activeCommand('second');
  // The second tool names no cursor, so the map must fall back to 'pointer' and not keep 'help'
  // from the first.
  expect([first.isChecked(), second.isChecked(), map.cursor]).toEqual([false, true, 'pointer']);
  first.activeCommand('nobody');
  first.activeCommand('NoopTool');
  expect([second.isChecked(), map.tool]).toEqual([false, expect.any(NoopTool)]);
});

test('the context that was handed out last holds for all commands', () => {
  const tool = new Tool({ id: 'tool' });
  const { map: former } = host(tool);
  const { map } = host(new Tool({ id: 'other' }));
  tool.onClick();
  // The second manager was never given this tool, yet the tool enters that manager's map, because
  // the later context replaces the earlier one for every command.
  expect([former.tool, map.tool]).toEqual([undefined, tool]);
});

test('tools that hosts derive in any way have what the host offers', () => {
  const { ClassUtil } = orvo.core;
  const Base = orvo.interact.SelectTool;
  function Plain(this: object, options: object) {
    // Calls the base as a plain function on an existing object, which a native class would refuse
    // with a TypeError.
    Reflect.apply(Base, this, [options]);
  }
  ClassUtil.extend2(Plain, Base);
  const classes = [Plain, ClassUtil.extend(Base, {}), class extends Base {}] as (typeof Base)[];
  // Each tool needs an id of its own: with equal ids the manager would keep only the last one.
  const tools = classes.map((Derived, id) => new Derived({ id: `${id}`, cursor: 'help' }));
  const { map } = host(...tools);
  expect(tools).toMatchObject(tools.map(() => ({ map, cursor: 'help' })));
});

test('a manager keeps one command for each name', () => {
  const [one, other] = [new Command({ id: 'a' }), new Command({ id: 'a' })];
  const { manager } = host(one, new Command({ id: '7' }), other, new Command());
  // The replaced 'a' keeps its first place, '7' is not moved ahead as it would be among the keys
  // of a plain object, and the command without an id isn't listed.
  expect([...manager.getCommands().keys()]).toEqual(['a', '7']);
  expect(manager.getCommand('a')).toBe(other);
  manager.remove('a');
  const create = vi.spyOn(other, 'onCreate');
  manager.onCreate({});
  // A removed command must not hear of later contexts.
  expect([manager.getCommand('a'), create.mock.calls]).toEqual([undefined, []]);
});

test('what needs the agreement of the user waits for it', async () => {
  const answers = [Promise.reject(), Promise.resolve()];
  const messagebox = { show: vi.fn(() => ({ result: answers.shift()! })) };
  const command = new Command();
  command.onCreate({ messagebox } as unknown as CommandContext);
  const act = vi.fn();
  // Without a question there is nothing to wait for, so the action runs at once.
  confirmed(command, undefined, act);
  expect(act).toHaveBeenCalledTimes(1);
  confirmed(command, 'Really?', act);
  confirmed(command, 'Really?', act);
  // Still one call: even the agreed answer arrives through a promise, which can't continue before
  // the await below. The refused one must never add a call.
  expect(act).toHaveBeenCalledTimes(1);
  await vi.waitFor(() => expect(act).toHaveBeenCalledTimes(2));
  expect(messagebox.show).toHaveBeenCalledWith('Really?', undefined, undefined);
});

test('a drawing ends with a click less than 12 pixels from the one before', () => {
  const tool = {};
  const clicks = [
    [200, 100],
    [212, 100],
    [212, 111.9],
    [212, 100],
  ];
  // The second click is exactly 12 pixels away, which is too far. The third is 11.9 from the
  // second and ends the drawing. The fourth is 11.9 from the third, but counts as a first click
  // because the end has cleared the remembered place.
  expect(clicks.map(pixel => atFinish(tool, pixel))).toEqual([false, false, true, false]);
});

test('lengths and areas are told in the unit that suits them', () => {
  // The unit is chosen before rounding: 999.6 becomes 1000m, and exactly 1000 stays in metres,
  // while 1000.4 is already 1.00km. Areas change over in the same way above 1e6.
  expect([999.6, 1000, 1000.4, 1234.5].map(lengthText)).toEqual([
    '1000m',
    '1000m',
    '1.00km',
    '1.23km',
  ]);
  expect([999_999.6, 1e6, 2.5e6].map(areaText)).toEqual(['1000000m²', '1000000m²', '2.50km²']);
});

test('descriptions are texts, never markup', () => {
  const content = contentOf(
    [
      ['<b>', '"&amp;"'],
      ['面积', 7],
    ],
    ': ',
  );
  const texts = [...content.matchAll(/<label[^>]*>(.*?)<\/label>/g)].map(([, text]) => text);
  // The ampersand of a ready-made entity is escaped as well, so the user reads "&amp;" letter for
  // letter.
  expect(texts).toEqual(['&#60;b&#62;: &#34;&#38;amp;&#34;', '面积: 7']);
});

test('the user hears when a request fails, and sees that it is over', async () => {
  const told: string[] = [];
  const tell = (word: string) => (text?: unknown) => void told.push(`${word} ${text ?? ''}`.trim());
  const asking = {
    progress: { show: tell('show'), close: tell('close'), status: () => false },
    promptbox: { error: tell('prompt'), notify: tell('notify') },
    log: { error: tell('log'), info: tell('info'), warn: tell('warn') },
  };
  expect(await withProgress(asking, async () => 5, 'failed', tell('take'))).toBe(true);
  expect(await withProgress(asking, () => Promise.reject('503'), 'failed', tell('take'))).toBe(
    false,
  );
  // The progress display closes last in both runs, and the failed one never reaches 'take'.
  expect(told).toEqual(['show', 'take 5', 'close', 'show', 'log 503', 'prompt failed', 'close']);
});
