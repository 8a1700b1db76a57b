import '../styles/base.css';
import { bridge } from 'platform';
import { baseName, type FromParam, framePage, type WindowPage } from './pages.ts';

/** Brings a plain window page to life: fills its title, wires its back arrow, opens its frame. */
export function openWindowPage(row: WindowPage) {
  const param = { ...row.defaults, ...(bridge.pageParam as object | undefined) };
  const text = (value: string | FromParam) =>
    typeof value === 'string' ? value : String(param[value.param as never] ?? '');

  const header = document.querySelector('header') as HTMLElement;
  const page = framePage(row);
  bridge.openFrame({
    name: baseName(page),
    page,
    pageParam: row.defaults ? param : bridge.pageParam,
    place: { top: header.offsetHeight },
    bounces: row.bounces,
  });
  (header.querySelector('h1') as HTMLElement).textContent = text(row.title);

  const goBack = () => {
    if (row.back !== 'none') leave(row.back, text);
  };
  header.querySelector('button')?.addEventListener('click', goBack);
  bridge.onBackKey(goBack);
}

function leave(back: WindowPage['back'], text: (value: string | FromParam) => string) {
  if (typeof back === 'object') {
    if (back.run) {
      const { window, frame, function: name, argument } = back.run;
      bridge.run({ window: text(window), frame: text(frame) }, name, argument);
    }
    if (back.event) bridge.sendEvent(back.event);
  }
  bridge.closeWindow();
}
