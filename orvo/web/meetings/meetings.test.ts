// @vitest-environment happy-dom
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import orvo from '../..';
import * as meetings from '.';
import { testHub } from './hub/test-hub';

const { HubConsultService, Meeting, MeetingMember, MeetingSummaries, PlotMessage, TextMessage } =
  meetings;
const { Element, PlotElement } = orvo.ele;
const { ClassTable, Deserializer } = orvo.core;

/**
 * Called at the top level because it registers its own `beforeAll` and `afterAll`; `hub.url` stays
 * empty until the first has run, so the services are made in `beforeEach`.
 */
const hub = testHub('ConsultService');
const events: unknown[][] = [];
/** Notes everything that it is told. */
const witness = new Proxy({} as never, {
  // Whatever name is read gives a function that notes its call, so one object can be both callback
  // and observer, and `events` keeps the order between the two.
  get:
    (_, name) =>
    (...values: unknown[]) =>
      void events.push([name, ...values]),
});
const log = { info: vi.fn() };
let service: InstanceType<typeof HubConsultService>;

/**
 * What the table held before the meeting classes came, so that `afterAll` deletes only what was
 * added.
 */
const known = new Set(Object.keys(ClassTable));
beforeAll(() => ClassTable.addClassCollection([meetings]));
afterAll(() => {
  for (const name of Object.keys(ClassTable)) if (!known.has(name)) delete ClassTable[name];
});

beforeEach(() => {
  Object.assign(hub, { calls: [], answers: {} });
  // Emptied in place, since `witness` writes to this same array.
  events.length = 0;
  service = new HubConsultService({
    url: hub.url,
    clientId: 7,
    userName: '王',
    callback: witness,
    observer: witness,
    deserializer: new Deserializer(),
    log,
  });
  service.init();
});

afterEach(async () => {
  service.stop();
  // Waits for the socket to close, as the next test would otherwise begin with a client still
  // connected.
  await soon(() => expect(hub.isUp()).toBe(false));
});

/** The library waits two seconds before it reconnects, and the machine may be busy. */
const soon = (check: () => void) => vi.waitFor(check, 20_000);

const meeting = new Meeting({ id: 'm', name: 'fire' });

/** What an operation hands to its two functions. */
const told = (
  ask: (success: (answer: unknown) => void, failure: (error: unknown) => void) => void,
) =>
  new Promise(done =>
    ask(
      answer => done({ answer }),
      error => done({ error }),
    ),
  );

async function join() {
  hub.answers.JoinMeeting = meeting;
  expect(await told((...done) => service.joinMeeting(meeting, ...done))).toEqual({
    answer: meeting,
  });
  // Takes the events out as it checks them, so that a test's own list starts empty after joining.
  expect(events.splice(0)).toEqual([['onConnected']]);
}

test('a meeting is created, run and left', async () => {
  // Differs from `meeting` by its tag, so the result must come from the hub's answer.
  hub.answers.CreateMeeting = { ...meeting, tag: 'test' };
  const created = await new Promise(done => service.createMeeting('m', 'fire', 'test', done));
  expect(created).toEqual(Object.assign(new Meeting(meeting), { tag: 'test' }));
  expect(hub.calls).toEqual([['CreateMeeting', 'm', 'fire', 'test']]);
  expect(hub.state).toEqual({ clientId: 7, userName: '王' });

  // Looking at other meetings doesn't end this one.
  hub.answers.GetMeetingSummaries = new MeetingSummaries();
  await new Promise<unknown>(done => service.getMeetingSummaries(done));
  const message = new TextMessage({ text: 'here' });
  service.add(message);
  // The round trip through JSON gives the message as the hub receives it.
  await soon(() => expect(hub.calls.at(-1)).toEqual(['Add', JSON.parse(JSON.stringify(message))]));
  const element = new PlotElement({ name: 'exit' });
  element.add(new Element());
  element.reset();
  service.add(new PlotMessage({ element }));
  await soon(() => expect(hub.calls.at(-1)).toMatchObject(['Add', { element: { name: 'exit' } }]));

  events.length = 0;
  hub.push('OnAdd', 8, message);
  hub.push('OnJoinMember', { ...new MeetingMember(), id: 8 });
  hub.push('OnForceExitMeeting', 9);
  hub.push('OnExitMember', 8);
  await soon(() => expect(events).toHaveLength(4));
  expect(events).toEqual([
    ['onAdd', 8, expect.any(TextMessage)],
    ['onJoinMember', Object.assign(new MeetingMember(), { id: 8 })],
    ['onForceExit', 9],
    ['onExitMember', 8],
  ]);
  // Member 8 leaving isn't the service's own departure, so the connection is still up.
  expect(hub.isUp()).toBe(true);
  // Who is gone before the answer to the farewell comes has left all the same.
  hub.answers.ExitMeeting = new Promise(() => {});
  const failed = vi.fn();
  service.exitMeeting(failed);
  await soon(() => expect(hub.calls.at(-1)).toEqual(['ExitMeeting']));
  // The id is 7 in the service and '7' here, which counts as the same member. Hanging up cuts off
  // the farewell that was never answered, and `failed` isn't told because the departure came
  // first.
  hub.push('OnExitMember', '7');
  await soon(() => expect(hub.isUp()).toBe(false));
  expect(failed).not.toHaveBeenCalled();
});

test('a lost connection comes back by itself', async () => {
  await join();
  // Set before the drop, so that attempts to reconnect fail until the test has looked at the state
  // between.
  hub.isAway = true;
  hub.drop();
  await soon(() => expect(events).toHaveLength(2));
  const lost = await new Promise(failed => service.add(new TextMessage(), failed));
  expect(lost, 'what is said meanwhile').toBeInstanceOf(Error);
  hub.isAway = false;
  await soon(() => expect(events).toHaveLength(4));
  // The change `1 2` gives `onDisconnect` and the one back, `2 1`, one `onReconnect`; the other
  // two come from the connection's own reconnecting and reconnected events.
  expect(events.splice(0).flat()).toEqual([
    'onDisconnect',
    'onReconnecting',
    'onReconnect',
    'onReconnect',
  ]);
  expect(log.info.mock.lastCall![0]).toMatch(/: reconnected!$/);
  hub.push('OnEndMeeting');
  await soon(() => expect(hub.isUp()).toBe(false));
  expect(events).toEqual([['onEndMeeting'], ['onDisconnect']]);
});

test('who goes back to the list when a meeting ends gets it', async () => {
  await join();
  hub.answers.GetMeetingSummaries = new MeetingSummaries();
  const list = new Promise(asked => {
    // Asks from within the push, before the service has left: the waiting question keeps the
    // connection up until the list is there.
    const onEndMeeting = () => asked(told((...done) => service.getMeetingSummaries(...done)));
    service.addCallback({ onEndMeeting } as never);
  });
  hub.push('OnEndMeeting');
  expect(await list).toEqual({ answer: new MeetingSummaries() });
  await soon(() => expect(hub.isUp()).toBe(false));
});

test('what one push fails on costs no other, and who has left hangs up', async () => {
  await join();
  const fault = new Error('page fault');
  const noted = vi.spyOn(console, 'error').mockImplementation(() => {});
  const failing = () => {
    throw fault;
  };
  service.addCallback({ onAdd: failing, onExitMember: failing } as never);
  hub.pushAll(['OnAdd', 8, {}], ['OnAdd', 8, new TextMessage()], ['OnExitMember', 7]);
  await soon(() => expect(hub.isUp()).toBe(false));
  // Three calls in one push, three errors noted one by one. That the connection closes shows that
  // the last call still led to the departure though its callback threw.
  expect(noted.mock.calls).toEqual([[expect.any(Error)], [fault], [fault]]);
  noted.mockRestore();
});

test('what the hub throws reaches the failure function', async () => {
  await join();
  hub.answers.Remove = new Error('The chairman only');
  const error = await new Promise(failed => {
    service.remove('a', failed);
    service.add(new TextMessage());
  });
  expect(error).toMatchObject({ message: 'The chairman only' });
  expect(hub.isUp()).toBe(true);
});

test('a server that is away is a failure', async () => {
  // Set on the hub, since `init` has copied the url already. The test server knows no page `away`
  // and answers 404.
  service.proxy.consultHub.url = `${hub.url}/away`;
  const outcome = await told((...done) => service.joinMeeting(meeting, ...done));
  expect(outcome).toEqual({ error: expect.any(Error) });
  expect(log.info.mock.calls.flat()).toContainEqual(expect.stringMatching(/: error-Error: /));
});

// A check may answer `false` or `null`; `undefined` is lost in JSON, arrives as no answer and
// fails. What has to be rebuilt fails on `null` as well, and a join answered so leaves the member
// outside, hence the closed connection.
test.each([
  ['CheckMeeting', false, { answer: false }],
  ['CheckMeeting', null, { answer: null }],
  ['CheckMeeting', undefined, { error: 'undefined' }],
  ['GetMeetingSummaries', new MeetingSummaries(), { answer: new MeetingSummaries() }],
  ['GetMeetingSummaries', null, { error: 'undefined' }],
  ['JoinMeeting', null, { error: 'undefined' }],
])('%s answered with %o hangs up', async (method, answer, expected) => {
  hub.answers[method] = answer;
  const ask = {
    CheckMeeting: () => told((...done) => service.checkMeeting('m', ...done)),
    GetMeetingSummaries: () => told((...done) => service.getMeetingSummaries(...done)),
    JoinMeeting: () => told((...done) => service.joinMeeting(meeting, ...done)),
  }[method]!;
  expect(await ask()).toEqual(expected);
  await soon(() => expect(hub.isUp()).toBe(false));
});
