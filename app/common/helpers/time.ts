/**
 * Times as the back end and the date pickers write them, in the phone's time zone. Date-time text:
 * `yyyy-mm-dd hh:mm:ss`; date text: `yyyy-mm-dd`; the compact forms leave out all separators.
 */
type Missing = null | undefined | '';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** A date text with "-" alone would be read as a time in Greenwich. */
const read = (time: number | string) =>
  new Date(typeof time === 'string' ? time.replaceAll('-', '/') : time);

const dateText = (date: Date, separator = '-') =>
  [date.getFullYear(), setFormat(date.getMonth() + 1), setFormat(date.getDate())].join(separator);

const clockText = (date: Date, separator = ':') =>
  [date.getHours(), date.getMinutes(), date.getSeconds()].map(setFormat).join(separator);

const dateTimeText = (date: Date) => `${dateText(date)} ${clockText(date)}`;

const daysFrom = (date: Date, days: number) => {
  const moved = new Date(date);
  moved.setDate(date.getDate() + days);
  return moved;
};

/** Numbers below 10 get a leading zero. */
export function setFormat(number: number) {
  return number < 10 ? `0${number}` : number;
}

/** Whether a date is later than today. */
export const selectDateContrastToday = (date: string) => read(date) > read(getNowtimeYMD());

/** A 13-digit timestamp as date-time text; other values as they are, "-" for a missing one. */
export function transtimestamp(time: number | string | null | undefined) {
  if (time == null || time === '') return '-';
  return typeof time === 'number' && String(time).length === 13 ? dateTimeText(read(time)) : time;
}

/** Now, as the upper bound of a date picker: hour and minute without leading zeros. */
export function getNowFormatDate() {
  const now = new Date();
  return `${dateText(now)} ${now.getHours()}:${now.getMinutes()}`;
}

/** The date text of a time; empty for a missing one. */
export const transtimestampYMD = (time?: number | string | null) =>
  time ? dateText(read(time)) : '';

/** The date part of a date-time text. */
export const NewDateYMD = (dateTime: string | Missing) => dateTime?.split(' ')[0] ?? '';

/** A date-time text as a timestamp. */
export const transtimeTostamp = (dateTime: string | Missing) =>
  dateTime ? read(dateTime).getTime() : '';

export const getNowtime = () => dateTimeText(new Date());

/** A date-time text without its seconds. */
export const getTimeToyyyymmddhhmm = (dateTime: string | Missing) =>
  dateTime ? dateTime.split(':', 2).join(':') : '';

/** Hour and minute of a date-time text. */
export const getTimeTohhmm = (dateTime: string | Missing) =>
  getTimeToyyyymmddhhmm(dateTime).split(' ')[1] ?? '';

/** Month, day, hour and minute, as on record cards. */
export const getTimeTommddhhmm = (dateTime: string | Missing) =>
  getTimeToyyyymmddhhmm(dateTime).split('-').slice(1).join('-');

/** Now, date and time in the compact form. */
export function getNowtimeForCallEquip() {
  const now = new Date();
  return dateText(now, '') + clockText(now, '');
}

export const getNowtimeYMD = () => dateText(new Date());

/** Whole years between two dates, to the nearest. */
export const getCardYearLimit = (start: string, end: string) =>
  Math.round((read(end).getTime() - read(start).getTime()) / DAY / 365);

export const getNowtimeYMDNoLine = () => dateText(new Date(), '');

/** The date so many days from today. */
export const GetDateStr = (days: number) => dateText(daysFrom(new Date(), days));

export const timestampSomeDaysAgo = (start: number | string, days: number) =>
  dateTimeText(daysFrom(read(start), days));

export const beforeNowtime = (hours: number) => dateTimeText(new Date(Date.now() - hours * HOUR));

export const beforeNowtimeByMinu = (minutes: number) =>
  dateTimeText(new Date(Date.now() - minutes * MINUTE));

/** How long ago a compact time was, in words. */
export function getTimeShow(time: number | string) {
  const [, year, month, day, hour, minute] = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)/.exec(
    String(time),
  ) as string[];
  const now = new Date();
  const monthAndDay = `${month}月${day}日`;
  if (Number(year) !== now.getFullYear()) return `${year}年${monthAndDay}`;
  if (Number(month) !== now.getMonth() + 1) return monthAndDay;

  const days = now.getDate() - Number(day);
  if (days === 1) return '昨天';
  if (days === 2) return '前天';
  if (days !== 0) return days <= 7 ? `${days}天前` : monthAndDay;

  const hours = now.getHours() - Number(hour);
  const minutes = now.getMinutes() - Number(minute);
  if (hours === 1) return `${minutes + 60}分钟之前`;
  if (hours !== 0) return hours > 1 && hours < 6 ? `${hours}小时之前` : `${hour}:${minute}`;
  return minutes === 0 ? '' : `${minutes}分钟之前`;
}

/** The time alone for today, with month and day for earlier days, nothing for later ones. */
export function getTimeStrIsToday(time: number | string) {
  const text = dateTimeText(read(time));
  const today = judgeTimeIsToday(time);
  if (today !== undefined) return today ? getTimeTohhmm(text) : getTimeTommddhhmm(text);
}

/** Nothing for a later day. */
export function judgeTimeIsToday(time: number | string) {
  const date = read(time);
  if (dateText(date) === getNowtimeYMD()) return true;
  if (date < new Date()) return false;
}

/** A duration in its largest whole unit. */
export function getSecondsFormat(seconds: number) {
  const units = [
    [DAY, '天'],
    [HOUR, '时'],
    [MINUTE, '分'],
  ] as const;
  const unit = units.find(([length]) => seconds * SECOND >= length) ?? ([SECOND, '秒'] as const);
  return Math.floor((seconds * SECOND) / unit[0]) + unit[1];
}

/** The last 10 years (kind 0), 30 months (kind 1) or 30 days, newest first. */
export function getTimeArray(kind: number) {
  const now = new Date();
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()];
  return Array.from({ length: kind === 0 ? 10 : 30 }, (_, back) => {
    let name = `${year - back}年`;
    if (kind !== 0) {
      const date = kind === 1 ? new Date(year, month - back) : new Date(year, month, day - back);
      name = `${date.getFullYear()}年${setFormat(date.getMonth() + 1)}月`;
      if (kind !== 1) name += `${setFormat(date.getDate())}日`;
    }
    return { id: back + 1, name };
  });
}

/** `mm月dd日` as the date part of this year's date-time text, with the blank after it. */
export function getMMDDToyyyymmddhhmmss(text: string) {
  const [month, day] = text.split(/[月日]/);
  return `${new Date().getFullYear()}-${month}-${day} `;
}
