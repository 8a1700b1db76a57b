/*
 * Lets the user take or choose a photo and gives the page an address for a JPEG of it. takePicture
 * settles with a canvas from the live camera, a file from the phone's own camera or nothing;
 * pickPhoto turns either kind into one drawable picture, which toPhoto encodes. While that runs,
 * the screen is covered.
 */
import type { Bridge } from '../bridge.ts';
import { cameraPicture, choosePicture, copyPicture, readPicture, showCamera } from './camera.ts';
import { button, element } from './dom.ts';
import { cover, modal } from './modal.ts';
import type { Page } from './page.ts';
import { showMessage } from './toast.ts';

/** Longest side of a photo in pixels, and its JPEG quality: small prints stay readable. */
const longest = 2000;
const quality = 0.9;

export function photos(page: Page): Pick<Bridge, 'pickPhoto'> {
  return {
    async pickPhoto(source) {
      // A closed page gets a promise that never settles, so none of its code goes on.
      if (page.closed) return new Promise(() => {});
      // Browsers offer mediaDevices only on secure addresses; elsewhere the file chooser is asked
      // for the camera.
      const hasCamera = source === 'camera' && !!navigator.mediaDevices;
      const taken = await (hasCamera ? takePicture(page) : choosePicture(source));
      if (!taken) return;
      // A large photo takes a moment; no tap on the page may be quicker.
      const uncover = cover(element('div'));
      // The cover goes even when reading or encoding fails; otherwise it would stay over the page.
      try {
        const picture = taken instanceof File ? await readPicture(taken) : taken;
        if (picture) return page.addressOf(await toPhoto(picture));
        showMessage('无法读取这张图片');
      } finally {
        uncover();
      }
    },
  };
}

function toPhoto(picture: HTMLImageElement | HTMLCanvasElement): Promise<Blob> {
  return new Promise((resolve, reject) => {
    // toBlob reports a failure as null instead of throwing; here that becomes a rejection, which
    // pickPhoto passes on.
    const done = (photo: Blob | null) =>
      photo ? resolve(photo) : reject(new Error('The photo is too large for this browser'));
    copyPicture(picture, longest).toBlob(done, 'image/jpeg', quality);
  });
}

/** The camera's picture with a shutter; the photo is looked at before it is used. */
function takePicture(page: Page): Promise<File | HTMLCanvasElement | undefined> {
  return modal<File | HTMLCanvasElement | undefined>(page, {
    dismissed: { answer: undefined },
    build(answer, ended) {
      const video = cameraPicture();
      const photo = element('canvas');
      const bar = element('div', 'bar');
      const panel = element('div', 'camera', video, photo, bar);

      // Runs at the start and again for each retake: it hides the still picture, while the video
      // is left running.
      const aim = () => {
        photo.hidden = true;
        const shutter = button('shutter', '', () => {
          // The width is 0 until the camera's first data has arrived, and a canvas of that size
          // would give no photo.
          if (!video.videoWidth) return;
          photo.width = video.videoWidth;
          photo.height = video.videoHeight;
          photo.getContext('2d')!.drawImage(video, 0, 0);
          photo.hidden = false;
          bar.replaceChildren(
            button('', '重拍', aim),
            button('main', '使用照片', () => answer(photo)),
          );
        });
        shutter.ariaLabel = '拍照';
        bar.replaceChildren(
          button('', '取消', () => answer(undefined)),
          shutter,
          element('span'),
        );
      };
      aim();
      showCamera(video, 2560, ended).then(isOpen => {
        // If the dialog has ended meanwhile, there is nothing left to change.
        if (isOpen || ended.aborted) return;
        // The phone's own camera may still work, but opens only at a tap.
        const usePhoneCamera = async () => answer(await choosePicture('camera'));
        photo.replaceWith(
          element(
            'div',
            'no-camera',
            element('p', '', '无法打开相机，请检查相机权限'),
            button('main', '使用系统相机', usePhoneCamera),
          ),
        );
        bar.replaceChildren(button('', '取消', () => answer(undefined)));
      });
      return panel;
    },
  });
}
