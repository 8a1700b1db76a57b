/*
 * Checks the meeting and message classes by themselves, without a hub or a connection. Messages
 * are copied, visited and replaced by newer ones, with stubs for the visitor and the plotted
 * element. The last test fills a meeting with members and messages, gaps and repeated ids among
 * them, and looks at what is found, updated and removed.
 */
import { expect, test, vi } from 'vitest';
import { Envelope } from '../../geometry/envelope';
import * as meetings from '.';

const { Meeting, MeetingMember, TextMessage } = meetings;

test('a copied text is a new message', () => {
  const text = new TextMessage({ text: 'here', from: '王', memberId: 7, fontSize: 12 });
  const copy = text.copy();
  expect(copy).toEqual(Object.assign(new TextMessage(text), { id: copy.id, time: copy.time }));
  expect([copy.text, copy.id === text.id]).toEqual(['here', false]);
  // `toEqual` passes over the order of keys, so it is checked by itself.
  expect(Object.keys(copy).slice(0, 4)).toEqual(['$type', 'id', 'time', 'name']);
});

test('visitors see every kind of message by its name', () => {
  const { Message, ImageMessage, UrlMessage, FileMessage, PlotMessage, MapMessage } = meetings;
  const visit = vi.fn();
  const kinds = [
    Message,
    TextMessage,
    ImageMessage,
    UrlMessage,
    FileMessage,
    PlotMessage,
    MapMessage,
  ];
  const messages = kinds.map(Kind => new Kind());
  for (const message of messages) message.accept({ visit });
  messages[1]!.accept();
  expect(messages.map(message => message.getType())).toEqual(Object.values(meetings.MessageType));
  // The plain `Message` calls no visitor, and `accept` without one does nothing, so six calls
  // remain for seven kinds.
  expect(visit.mock.calls.flat()).toEqual(messages.slice(1));
});

test('newer messages take the place of older ones', () => {
  const element = { replace: vi.fn(), reset: vi.fn() };
  const plot = new meetings.PlotMessage({ id: 'a', element: element as never });
  plot.replace(new meetings.PlotMessage({ element: 'newer' as never }));
  plot.reset();
  expect([plot.id, element.replace.mock.calls]).toEqual(['a', [['newer']]]);
  expect(element.reset).toHaveBeenCalledOnce();
  expect(new meetings.PlotMessage().id).toBeUndefined();

  const view = { extent: new Envelope(), resolution: 2 };
  for (const operation of ['replace', 'repleace'] as const) {
    const map = new meetings.MapMessage({ resolution: 5 });
    // Without a newer message the view stays as it was.
    map[operation]();
    expect(map.resolution).toBe(5);
    map[operation](new meetings.MapMessage(view));
    expect(map).toMatchObject(view);
  }
});

test('a meeting finds its members and what they said', () => {
  const meeting = new Meeting({ id: 'm' });
  // The id 'a' is there twice: `update` and `remove` touch the first of the two only.
  const said = ['5', 'a', 'a'].map(id => Object.assign(new TextMessage(), { id }));
  const members = [7, 8].map(id => Object.assign(new MeetingMember(), { id }));
  const gap = undefined as never; // Sent with a tag that nobody knows.
  meeting.add(gap);
  for (const member of members) {
    meeting.add(member);
    for (const message of [gap, ...said]) member.add(message);
  }
  const [first] = members;
  expect(meeting.findMemberByMsgId('a')).toBe(first);
  // Ids are compared with their type: 8 is found, but neither '8' nor, among the messages, 5 for
  // '5'.
  expect([meeting.find(8), meeting.find('8'), first.find(5)]).toEqual([members[1], null, null]);

  const newer = Object.assign(new TextMessage(), { id: 'a' });
  first.update(newer);
  first.update(new TextMessage());
  expect(first.getMessages()).toEqual([gap, said[0], newer, said[2]]);
  first.remove('a');
  // Nobody said 'b', so nothing goes.
  first.remove('b');
  expect(first.messages).toEqual([gap, said[0], said[2]]);
  meeting.remove(9);
  meeting.remove(7);
  expect(meeting.members).toEqual([gap, members[1]]);
});
