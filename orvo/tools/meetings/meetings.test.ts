/*
 * Checks the meeting commands and the message visitors against fakes that write down what they are
 * told. `openHost` builds a command manager with a host whose service answers or refuses as the
 * test chooses, and keeps the callbacks handed to views so that a test can act as the user. The
 * commands are judged by the exact order of texts and views in `told`. The visitors are judged in
 * the same way by the calls that `witness` collects.
 */
import { expect, test, vi } from 'vitest';
import { Element } from '../../elements/element';
import { Envelope } from '../../geometry/envelope';
import { Graphic } from '../../layers/graphic';
import { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { ProjectService } from '../../measure/project-service';
import * as messages from '../../web/meetings';
import { CommandManager } from '../command-manager';
import { CommandNotify } from '../command-notify';
import type { CommandContext } from '../host';
import * as meetings from '.';

const { Meeting, MeetingSummaries, MeetingSummary } = messages;
const meeting = new Meeting({ id: 'm', name: 'fire' });

/**
 * The list starts with a gap, which the commands must drop before they read names. Called without
 * names it therefore stands for a server with no usable meetings.
 */
const summaries = (...names: string[]) =>
  Object.assign(new MeetingSummaries(), {
    summaries: [
      undefined, // Of a kind that nobody knows.
      ...names.map(name => Object.assign(new MeetingSummary(), { name })),
    ],
  });

type Answered = (answer: unknown) => void;

/** A host that notes what it is told, and the views by their names. */
function openHost(listed: unknown, entered: unknown = meeting) {
  // One list for views, messages and service calls, so that their order relative to each other is
  // tested too.
  const told: string[] = [];
  const views: Record<string, Record<string, (value: unknown) => Promise<unknown>>> = {};
  // Any falsy value makes the service refuse, which is how a test passes null to get a failure.
  const answer = (value: unknown, done: Answered, failed: Answered) =>
    value ? done(value) : failed('away');
  let isBusy = false;
  const setBusy = (now: boolean) => () => {
    isBusy = now;
  };
  // Marks a view that opens while the progress sign is still up. The expected texts lack the mark,
  // so a command that opens views before its request is over fails the test.
  const open = (view: string) => told.push(isBusy ? `${view} behind a busy sign` : view);
  const manager = new CommandManager();
  const create = new meetings.CreateMeetingCommand({ id: 'create' });
  const join = new meetings.JoinMeetingCommand({ id: 'join' });
  for (const command of [create, join]) manager.add(command);
  // The other two commands activate this one by its id once they have a meeting, so it has to be
  // registered under exactly that name.
  manager.add(new meetings.ManageMeetingcommand({ id: 'ManageMeeting' }));
  manager.onCreate({
    commandNotify: new CommandNotify({ manager }),
    messagebox: {
      show(text) {
        told.push(text);
        // Resolving at once plays a user who agrees to the question.
        return { result: Promise.resolve() };
      },
    },
    promptbox: { error: text => told.push(text), notify: text => told.push(text) },
    viewFacade: {
      activeView(region, view, shown) {
        open(`${region} ${view}`);
        // Keeps what the view was given, so that a test can call `createMeeting` or `joinMeeting`
        // as the view would.
        Object.assign(views, { [view]: shown });
      },
      showView(view, shown) {
        // Notes the names of the options, or `false` when the view is closed, as in
        // "createConsultInputView false".
        open(`${view} ${shown && Object.keys(shown)}`);
      },
    },
    consultService: {
      getMeetingSummaries: (done: Answered, failed: Answered) => answer(listed, done, failed),
      createMeeting(_id: unknown, name: string, tag: string, done: Answered, failed: Answered) {
        told.push(`create ${name} ${tag}`);
        answer(entered, done, failed);
      },
      joinMeeting: (_meeting: unknown, done: Answered, failed: Answered) =>
        answer(entered, done, failed),
    },
    consultState: { isInMeeting: () => false },
    progress: { show: setBusy(true), close: setBusy(false), status: () => isBusy },
    user: { userId: 7 },
  } as Partial<CommandContext>);
  return { told, views, create, join };
}

/**
 * What `ManageMeetingcommand` opens, in its order; the names follow the order of the keys in the
 * object that it passes.
 */
const shown = [
  'meetingView afterEndMeeting,reJoinMeeting,plotLayer,meeting,memberId',
  'meetingMemberView meeting',
  'meetingMessageView meeting',
];

// Each row holds a title, the name typed, the server's list, its answer to creating, and what is
// told after the input view opens. A taken name brings up the question before the request. Without
// a list no request to create is made, and a refusal is reported after it.
test.each([
  ['a new name', 'fire', summaries('flood'), meeting, ['create fire test', ...shown]],
  [
    'a name that is taken',
    'flood',
    summaries('flood'),
    meeting,
    ['会议名称重复，是否忽略？', 'create flood test', ...shown],
  ],
  ['no list of meetings', 'fire', null, meeting, ['创建会议失败!']],
  ['a server that refuses', 'fire', summaries(), null, ['create fire test', '创建会议失败!']],
])('creating a meeting: %s', async (_title, name, listed, entered, expected) => {
  const { told, views, create } = openHost(listed, entered);
  create.onClick();
  views.createConsultInputView!.createMeeting!(name);
  // The input view closes only when both requests succeed; after a failure it stays open for
  // another try.
  const isOver = entered && listed;
  const all = ['centerView createConsultInputView', ...expected];
  if (isOver) all.push('createConsultInputView false');
  // Neither `onClick` nor the view's callback is awaited here, so the comparison is repeated until
  // the promises have settled.
  await vi.waitFor(() => expect(told).toEqual(all));
});

test('one of the meetings is joined', async () => {
  const { told, views, join } = openHost(summaries('flood'));
  join.onClick();
  await vi.waitFor(() => expect(told).toEqual(['centerView joinConsultInputView']));
  // Here the returned promise is awaited, so the meeting's views have been opened by the time of
  // the comparison.
  await views.joinConsultInputView!.joinMeeting!(meeting);
  const all = ['centerView joinConsultInputView', ...shown, 'joinConsultInputView false'];
  expect(told).toEqual(all);

  // Replaces the step after a successful request, to show that its error reaches the caller and
  // isn't reported as a failure to join.
  join.afterMeeting = () => {
    throw new Error('odd view');
  };
  await expect(views.joinConsultInputView!.joinMeeting!(meeting)).rejects.toThrow('odd view');
  // Nothing was added: neither a complaint nor another view.
  expect(told, 'the meeting was joined').toEqual(all);

  // An empty list and a failed request must give different texts, and in neither case does the
  // view for joining open.
  for (const [listed, text] of [
    [summaries(), '当前服务器上没有可用的会议，你可以创建会议！'],
    [null, '获取会议列表失败!'],
  ]) {
    const host = openHost(listed);
    host.join.onClick();
    await vi.waitFor(() => expect(host.told).toEqual([text]));
  }
});

/** Notes the names of the operations that are called, with their values. */
function witness(...names: string[]) {
  // Each entry is the operation's name followed by its values, in the order of the calls across
  // all the names.
  const calls: unknown[][] = [];
  const noting = names.map(name => [name, (...values: unknown[]) => calls.push([name, ...values])]);
  return { calls, told: Object.fromEntries(noting) };
}

test('messages change the map, and views hear of them', () => {
  const { calls, told } = witness(
    ...['add', 'remove', 'update', 'unSelectEdit', 'selectEdit', 'pan'],
    ...['addTextMessage', 'addPlotMessage', 'removePlotMessage', 'removeMapMessage'],
  );
  const messageHandler = new meetings.MessageHandler();
  // The first listener has no operations at all, so handing on must skip what a listener lacks and
  // still reach the second.
  for (const listener of [{}, told]) messageHandler.addHandler(listener);
  const element = new Element({ id: 'a' });
  // Another element object with the same id as the plotted one, so the graphic is found by id and
  // not by identity.
  const edited = new Graphic({ element: new Element({ id: 'a' }) });
  const graphicSelectSet = new GraphicSelectionSet();
  // The first graphic is made without an element, and the search for the edited one has to get
  // past it.
  for (const graphic of [new Graphic(), edited]) graphicSelectSet.add(graphic);
  const options = {
    ...{ plotLayer: told as never, map: told as never, messageHandler, graphicSelectSet },
    ...{ projectService: new ProjectService(), spatialRef: { srid: 3857 } },
  };
  const visitor = new meetings.ConsultVisitor();
  const text = new messages.TextMessage();
  // No visitor is set yet, so this call must do nothing; the expected list holds the text message
  // once, from the loop below.
  visitor.addMessage(text);
  visitor.setAddVisitor(new meetings.AddMessageVisitor(options));
  visitor.setUpdateVisitor(new meetings.UpdateMessageVisitor(options));
  visitor.setRemoveVisitor(new meetings.RemoveMessageVisitor(options));

  const plot = new messages.PlotMessage({ element });
  // In the map's own reference, 3857, so it should reach `pan` with its numbers unchanged.
  const near = new Envelope({ minx: 0, maxx: 9, miny: 0, maxy: 9, spatialReference: 3857 });
  const view = new messages.MapMessage({ extent: near });
  // Every message goes through adding, updating and removing, including those for which a step has
  // no effect: the text message shows up for adding alone.
  for (const message of [text, plot, view]) {
    visitor.addMessage(message);
    visitor.updateMessage(message);
    visitor.removeMessage(message);
  }
  // The order counts. The edited graphic is unselected and selected again after the element's
  // updates, and the map pans both for adding and for updating the view.
  expect(calls).toEqual([
    ['addTextMessage', text],
    ['add', element],
    ['addPlotMessage', plot],
    ['update', element],
    ['update', element, true],
    ['unSelectEdit', edited],
    ['selectEdit', edited],
    ['remove', element],
    ['removePlotMessage', plot],
    ['pan', near, [0, 0, 0, 0]],
    ['pan', near, [0, 0, 0, 0]],
    ['removeMapMessage', view],
  ]);

  // In degrees this time, while the map is in 3857, so the extent has to be projected.
  view.extent = new Envelope({ minx: 0, maxx: 1, miny: 0, maxy: 1, spatialReference: 4326 });
  visitor.addMessage(view);
  // One degree of longitude at the equator in Web Mercator: 6378137 × π / 180 ≈ 111319.49 metres.
  // The check reads the message itself, so its extent holds the projected value afterwards.
  expect(view.extent.maxx).toBeCloseTo(111319.49, 2);
});
