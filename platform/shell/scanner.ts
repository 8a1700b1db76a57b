/*
 * Asks for a code in a dialog and answers with the content found, or with a cancel. The live
 * camera, a picture from the album and the text field can be used side by side, and all hand their
 * content to found, which ignores an empty one. A failure only changes the hint, so the other ways
 * stay usable.
 */
import type { Bridge, Scan } from '../bridge.ts';
import { cameraPicture, choosePicture, copyPicture, readPicture, showCamera } from './camera.ts';
import { type Picture, readCode } from './codes.ts';
import { button, element, wait } from './dom.ts';
import { modal } from './modal.ts';
import type { Page } from './page.ts';

/** Width of the camera's picture: enough for a barcode, and quickly read. */
const width = 1280;

/** Pause between two looks at the camera's picture, in milliseconds. */
const pause = 120;

export function scanner(page: Page): Pick<Bridge, 'scanner'> {
  const open = (options: { album: boolean; frame: boolean }) =>
    modal<Scan>(page, {
      dismissed: { answer: { eventType: 'cancel' } },
      build(answer, ended) {
        const found = (content: string | undefined) => {
          if (content) answer({ eventType: 'success', content });
          return !!content;
        };
        const video = cameraPicture();
        const hint = element('p', 'hint', '将二维码或条形码放入框内');
        const input = element('input');
        input.placeholder = '手动输入编码';
        input.enterKeyHint = 'done';
        const typed = element('form', '', input, element('button', 'main', '确定'));
        typed.addEventListener('submit', event => {
          // A form that is sent would load the document anew.
          event.preventDefault();
          found(input.value.trim());
        });

        // The camera passes no second text, because a look without a code is normal there; for an
        // album picture the hint says so.
        const read = async (picture: Picture, otherwise = '') => {
          try {
            if (!found(await readCode(picture)) && otherwise) hint.textContent = otherwise;
          } catch {
            hint.textContent = '识别组件无法加载，请手动输入';
          }
        };
        const readFromAlbum = async () => {
          const file = await choosePicture('library');
          const picture = file && (await readPicture(file));
          if (picture) await read(copyPicture(picture, 2000), '图片中没有识别到二维码或条形码');
          else if (file) hint.textContent = '无法读取这张图片';
        };
        const close = button('close', '✕', () => answer({ eventType: 'cancel' }));
        close.ariaLabel = '关闭';

        const look = async () => {
          if (!(await showCamera(video, width, ended))) {
            hint.textContent = '无法打开相机，请从相册选取或手动输入';
            return;
          }
          // Each look is finished before the pause begins, so looks don't overlap. The loop goes
          // on after a failed look, since read catches the error, and ends once the dialog's
          // signal is aborted.
          while (!ended.aborted) {
            await read(video);
            await wait(pause);
          }
        };
        // Not awaited: the panel has to be returned at once, while the browser may still be asking
        // for the camera.
        look();

        return element(
          'div',
          'camera scanner',
          video,
          element('header', '', close, element('h2', '', '扫一扫')),
          element('div', options.frame ? 'aim' : '', hint),
          element(
            'div',
            'bar',
            typed,
            ...(options.album ? [button('', '相册', readFromAlbum)] : []),
          ),
        );
      },
    });
  return { scanner: { open } };
}
