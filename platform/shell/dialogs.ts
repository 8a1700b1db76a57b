/*
 * Builds a page's questions, choices and progress display, all on top of `modal`. Each `build`
 * gets an `answer` function, which its buttons call with the result. Progress has no button: its
 * `answer` is kept for `hideProgress`.
 */
import type { Bridge } from '../bridge.ts';
import { button, element } from './dom.ts';
import { modal } from './modal.ts';
import type { Page } from './page.ts';

export function dialogs(
  page: Page,
): Pick<Bridge, 'alert' | 'ask' | 'choose' | 'showProgress' | 'hideProgress'> {
  const ask: Bridge['ask'] = ({ title, message, buttons, destroys }) =>
    modal(page, {
      build: answer =>
        element(
          'div',
          'dialog',
          element('h2', '', title ?? ''),
          element('p', '', message),
          element(
            'div',
            destroys ? 'buttons destroying' : 'buttons',
            ...buttons.map((text, index) => button('', text, () => answer(index))),
          ),
        ),
    });

  // Belongs to one page's bridge, as `dialogs` runs anew for each; undefined while no progress is
  // to be ended.
  let endProgress: (() => void) | undefined;
  const hideProgress = () => {
    endProgress?.();
    endProgress = undefined;
  };

  return {
    ask,
    // Waits for the only button and drops its index.
    alert: async text => {
      await ask({ message: text, buttons: ['确定'] });
    },
    choose: ({ title, cancel, entries }) =>
      modal<number | undefined>(page, {
        dismissed: { answer: undefined },
        // Entries count from 0, so callers must tell the first entry, 0, from undefined, which
        // means cancelled or dismissed.
        build: answer =>
          element(
            'div',
            'sheet',
            element('h2', '', title ?? ''),
            ...entries.map((text, index) => button('entry', text, () => answer(index))),
            button('cancel', cancel, () => answer(undefined)),
          ),
      }),
    showProgress(title, text = '') {
      // Ends the progress before, whose `answer` would otherwise be overwritten and leave it with
      // no way to close.
      hideProgress();
      modal<void>(page, {
        build: answer => {
          endProgress = answer;
          const words = element('div', '', element('strong', '', title), element('p', '', text));
          return element('div', 'progress', element('span', 'mark loading'), words);
        },
      });
    },
    hideProgress,
  };
}
