/*
 * Lets the user pick a date on three wheels for year, month and day. The range of each wheel
 * depends on the ones before it: a turn of the year offers months and days anew, a turn of the
 * month only days. So they must be filled in that order. The answer is read from the wheels when
 * the user confirms, and is undefined when the sheet is cancelled or dismissed.
 */
import './date-picker.css';
import type { Bridge, PickedDate } from '../bridge.ts';
import { button, element } from './dom.ts';
import { modal } from './modal.ts';
import type { Page } from './page.ts';

/** Height of one row of a wheel, as in the style sheet. */
const rowHeight = 44;

/** A column of numbers that is turned by a finger; the number in the middle counts. */
class Wheel {
  readonly box = element('div', 'wheel');
  value = 0;
  private first = 0;
  /**
   * Ends before `first`, so that the first real range differs and its rows get built.
   */
  private last = -1;

  constructor(
    private readonly unit: string,
    onTurn: () => void,
  ) {
    this.box.addEventListener('scroll', () => {
      // Rounds to the nearest row: with `first` 1, a scroll of 100 pixels is 2.27 rows and gives
      // 3.
      const turned = this.first + Math.round(this.box.scrollTop / rowHeight);
      // Setting `scrollTop` in `offer` also fires this event, but `value` is already right by
      // then, so `onTurn` isn't called.
      if (turned === this.value || turned > this.last) return;
      this.value = turned;
      onTurn();
    });
  }

  /** Offers the numbers from first to last, and turns to the one that is nearest to the wanted. */
  offer(first: number, last: number, wanted = this.value): void {
    if (first !== this.first || last !== this.last) {
      const numbers = Array.from({ length: last - first + 1 }, (_, index) => first + index);
      const turnTo = (value: number) =>
        this.box.scrollTo({ top: (value - this.first) * rowHeight, behavior: 'smooth' });
      this.box.replaceChildren(
        ...numbers.map(value => button('', `${value}${this.unit}`, () => turnTo(value))),
      );
    }
    this.first = first;
    this.last = last;
    // A number outside the new range moves to its nearest end: day 31 becomes 30 when the month
    // turns to April, and stays 30 afterwards.
    this.value = Math.max(first, Math.min(last, wanted));
    this.box.scrollTop = (this.value - first) * rowHeight;
  }
}

function readDate(text: string | undefined): PickedDate | undefined {
  // Only the beginning must match, so a time after the date is ignored. Text of another form gives
  // undefined, and the caller's default applies.
  const [, year, month, day] = text?.match(/^(\d+)-(\d+)-(\d+)/) ?? [];
  return year ? { year: Number(year), month: Number(month), day: Number(day) } : undefined;
}

function today(): PickedDate {
  const now = new Date();
  return { year: now.getFullYear(), month: now.getMonth() + 1, day: now.getDate() };
}

export function datePicker(page: Page): Pick<Bridge, 'pickDate'> {
  return {
    pickDate(picker) {
      const min = readDate(picker.min) ?? { year: 1970, month: 1, day: 1 };
      const max = readDate(picker.max) ?? { year: 2099, month: 12, day: 31 };
      // A start outside the limits is fitted wheel by wheel: with min 2024-03-15, a start of
      // 2020-01-20 gives 2024-03-20.
      const start = readDate(picker.start) ?? today();

      const offerDays = (wanted?: number) => {
        const isIn = (date: PickedDate) => date.year === year.value && date.month === month.value;
        // Months count from 1 here but from 0 in `Date`, so this is day 0 of the following month,
        // the last of the chosen one: 29 for February 2024.
        const length = new Date(year.value, month.value, 0).getDate();
        day.offer(isIn(min) ? min.day : 1, isIn(max) ? max.day : length, wanted);
      };
      const offerMonths = (wanted?: number) => {
        const first = year.value === min.year ? min.month : 1;
        month.offer(first, year.value === max.year ? max.month : 12, wanted);
      };
      const day = new Wheel('日', () => {});
      const month = new Wheel('月', () => offerDays());
      const year = new Wheel('年', () => {
        // Offering months doesn't set off the month wheel's own callback, so the days must be
        // offered here too, after the months they depend on.
        offerMonths();
        offerDays();
      });

      return modal<PickedDate | undefined>(page, {
        dismissed: { answer: undefined },
        build(answer) {
          // The wheels can only turn once they are on the screen.
          queueMicrotask(() => {
            year.offer(min.year, max.year, start.year);
            offerMonths(start.month);
            offerDays(start.day);
          });
          const done = () => answer({ year: year.value, month: month.value, day: day.value });
          return element(
            'div',
            'sheet date-picker',
            element(
              'header',
              '',
              button('', '取消', () => answer(undefined)),
              element('h2', '', picker.title),
              button('main', '确定', done),
            ),
            element('div', 'wheels', year.box, month.box, day.box),
          );
        },
      });
    },
  };
}
