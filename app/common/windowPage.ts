import '../styles/base.css';
import { bridge } from 'platform';
import { baseName, framePage, type Title, type WindowPage } from './pages.ts';

/** Brings a plain window page to life: fills its title, wires its back arrow, opens its frame. */
export function openWindowPage(row: WindowPage) {
  const param = { ...row.defaults, ...(bridge.pageParam as object | undefined) };
  const field = (name: string) => String(param[name as never] ?? '');

  const header = document.querySelector('header') as HTMLElement;
  const page = framePage(row);
  bridge.openFrame({
    name: baseName(page),
    page,
    pageParam: row.defaults ? param : bridge.pageParam,
    place: { top: header.offsetHeight },
    bounces: row.bounces,
  });
  (header.querySelector('h1') as HTMLElement).textContent = textOf(row.title, field);

  const goBack = () => {
    if (row.back !== 'none') leave(row.back, field);
  };
  header.querySelector('button')?.addEventListener('click', goBack);
  bridge.onBackKey(goBack);
}

/** The text, with what the page parameter's fields say. */
function textOf(title: Title, field: (name: string) => string): string {
  if (typeof title === 'string') return title;
  if ('param' in title) return field(title.param);
  if ('by' in title) return textOf(title.titles[field(title.by)] ?? '', field);
  return title.map(({ param }) => field(param)).join('');
}

function leave(back: WindowPage['back'], field: (name: string) => string) {
  if (typeof back === 'object') {
    if (back.run) {
      const { function: name, argument } = back.run;
      const window = textOf(back.run.window, field);
      const frame = textOf(back.run.frame, field);
      bridge.run({ window, frame }, name, argument);
    }
    if (back.event) bridge.sendEvent(back.event);
    if (back.to) bridge.closeToWindow(field(back.to.param));
  }
  // Also when the window to go back to isn't open: an arrow always leads on.
  bridge.closeWindow();
}
