/*
 * Checks the time helpers against a frozen clock, since many of them read the current time
 * themselves. One table covers the helpers by name. Two further tests move the clock to days on
 * which the wording of past times and the counting back of months can be checked.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as time from './time.ts';

const members = { ...time };

// Months count from 0 here, so this is 6 May 2024, 09:05:03.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 6, 9, 5, 3) }));
afterEach(() => void vi.useRealTimers());

type Case = [member: keyof typeof time, given: unknown[], expected: unknown];
/**
 * Builds timestamps in the local time zone, as the helpers read them, so the expected values hold
 * wherever the tests run.
 */
const at = (...parts: [number, number, number?, number?, number?, number?]) =>
  new Date(...parts).getTime();

// Years are rounded to the nearest: 2 July is 182 days after 1 January, 182 / 365 = 0.499 gives 0,
// and one day more gives 0.501 and so 1. The timestamp 1714957503 has ten digits, not 13, and
// comes back unchanged.
test.each<Case>([
  ['setFormat', [9], '09'],
  ['setFormat', [0], '00'],
  ['setFormat', [10], 10],
  ['getNowFormatDate', [], '2024-05-06 9:5'],
  ['getNowtime', [], '2024-05-06 09:05:03'],
  ['getNowtimeForCallEquip', [], '20240506090503'],
  ['getNowtimeYMDNoLine', [], '20240506'],
  ['selectDateContrastToday', ['2024-05-06'], false],
  ['selectDateContrastToday', ['2024-05-07'], true],
  ['transtimestamp', [1714957503], 1714957503],
  ['transtimestamp', [at(2024, 0, 2, 3, 4, 5)], '2024-01-02 03:04:05'],
  ['transtimestamp', ['some text'], 'some text'],
  ['transtimestamp', [null], '-'],
  ['transtimestampYMD', [], ''],
  ['transtimestampYMD', ['2024-03-01'], '2024-03-01'],
  ['transtimeTostamp', ['2024-05-06 09:07:30'], at(2024, 4, 6, 9, 7, 30)],
  ['NewDateYMD', ['2024-05-06 09:07:30'], '2024-05-06'],
  ['getTimeToyyyymmddhhmm', ['2024-05-06 09:07:30'], '2024-05-06 09:07'],
  ['getTimeTohhmm', ['2024-05-06 09:07:30'], '09:07'],
  ['getTimeTommddhhmm', ['2024-05-06 09:07:30'], '05-06 09:07'],
  ['getTimeTommddhhmm', [''], ''],
  ['getCardYearLimit', ['2021-01-01', '2021-07-02'], 0],
  ['getCardYearLimit', ['2021-01-01', '2021-07-03'], 1],
  ['getCardYearLimit', ['2019-03-01', '2022-03-01'], 3],
  ['GetDateStr', [-6], '2024-04-30'],
  ['timestampSomeDaysAgo', ['2024-02-28', 2], '2024-03-01 00:00:00'],
  ['beforeNowtime', [10], '2024-05-05 23:05:03'],
  ['beforeNowtimeByMinu', [6], '2024-05-06 08:59:03'],
  ['getTimeStrIsToday', ['2024-05-06 23:00:00'], '23:00'],
  ['getTimeStrIsToday', ['2024-05-05 23:00:00'], '05-05 23:00'],
  ['getTimeStrIsToday', ['2024-05-07 00:00:00'], undefined],
  ['getSecondsFormat', [0], '0秒'],
  ['getSecondsFormat', [59], '59秒'],
  ['getSecondsFormat', [60], '1分'],
  ['getSecondsFormat', [3599], '59分'],
  ['getSecondsFormat', [3600], '1时'],
  ['getSecondsFormat', [86399], '23时'],
  ['getSecondsFormat', [86400], '1天'],
  ['getMMDDToyyyymmddhhmmss', ['03月09日'], '2024-03-09 '],
])('%s of %j is %j', (member, given, expected) => {
  expect((members[member] as (...given: unknown[]) => unknown)(...given)).toBe(expected);
});

// The rows follow the order of the function's checks: year, month, day, hour, minute. For 10:10
// the hours differ by 1 and the minutes by 5 - 10 = -5, so 60 - 5 = 55 minutes are shown. Six
// hours or more give the clock time, and more than seven days give the date.
test.each([
  ['202305061105', '2023年05月06日'],
  ['202404061105', '04月06日'],
  ['202405191105', '昨天'],
  ['202405181105', '前天'],
  ['202405131105', '7天前'],
  ['202405121105', '05月12日'],
  ['202405201050', '15分钟之前'],
  ['202405201010', '55分钟之前'],
  ['202405200905', '2小时之前'],
  ['202405200600', '5小时之前'],
  ['202405200500', '05:00'],
  ['202405201105', ''],
])('a time of %s reads "%s" on 20 May at 11:05', (given, label) => {
  // Replaces the time that `beforeEach` has set.
  vi.setSystemTime(new Date(2024, 4, 20, 11, 5));
  expect(time.getTimeShow(given)).toBe(label);
});

test('past months count from a day that every month has', () => {
  // February has no 31st: going back a month with the day kept would land in March again and name
  // it twice.
  vi.setSystemTime(new Date(2024, 2, 31));
  expect(time.getTimeArray(1).slice(0, 3)).toEqual([
    { id: 1, name: '2024年03月' },
    { id: 2, name: '2024年02月' },
    { id: 3, name: '2024年01月' },
  ]);
  expect(time.getTimeArray(0).at(-1)).toEqual({ id: 10, name: '2015年' });
  // The 30th entry lies 29 days back, and 31 - 29 = 2.
  expect(time.getTimeArray(2).at(-1)).toEqual({ id: 30, name: '2024年03月02日' });
});
