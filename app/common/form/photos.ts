import { bridge } from 'platform';
import { type MaybeRefOrGetter, reactive, toValue } from 'vue';
import { openFrame } from '../../contracts/index.ts';
import type { PagePath } from '../../pages.ts';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { progress, silent } from '../feedback.ts';
import { inAddress } from '../helpers/address.ts';
import type { Needed } from '../known.ts';
import { askPermission } from '../permission.ts';
import { webapp_global } from '../settings.ts';

export interface PhotosOptions {
  /** The page of the title bar that lies over the viewer; without one, a tap on the photo closes it. */
  titleBar?: PagePath;
  /** The unit that uploads belong to; without one, a photo stays on the phone until it is sent. */
  unitId?: () => string;
  /** Photos can only be looked at. */
  readOnly?: MaybeRefOrGetter<boolean | undefined>;
  /** The photos of a stored record, when they are asked for by themselves: `show` takes them. */
  stored?: Needed;
  /** How failures show; by a failure toast unless told otherwise. */
  failure?: 'toast' | 'plain';
}

export interface PhotoSlot {
  /** Relative path on the service, or the local address of a photo that isn't uploaded; empty when there is none. */
  path: string;
}

/** Waits for what a tap asked for. Whoever has tapped on something else meanwhile wants that instead. */
async function isLastTap(asked: Promise<boolean>) {
  let isLast = true;
  const next = () => {
    isLast = false;
  };
  addEventListener('click', next, { capture: true, once: true });
  return (await asked) && isLast;
}

/**
 * The photos of a form: taken, uploaded at once, shown over the whole screen, taken away again. `names`
 * are the fields by which a record sends them.
 */
export function usePhotos<Name extends string>(names: readonly Name[], options: PhotosOptions) {
  const { titleBar, unitId, readOnly, stored, failure = 'toast' } = options;
  const slots = reactive(names.map((): PhotoSlot => ({ path: '' })));
  /** Photos that a stored record may hold: the service keeps them until the record has let go of them. */
  const held = new Set<string>();

  const closeView = () => bridge.photoViewer.close();

  const address = ({ path }: PhotoSlot) => (unitId ? webapp_global.imgUrl + inAddress(path) : path);

  /** Fills the slots with what a stored record holds; a photo that was taken meanwhile stays. */
  function show(paths: string[]) {
    held.clear();
    slots.forEach((slot, index) => {
      const path = paths[index];
      if (!path) return;
      held.add(path);
      slot.path ||= path;
    });
  }

  async function uploadHeadPic(slot: PhotoSlot) {
    // There may be a photo that isn't known yet: one that comes shows in its place.
    if (stored?.isMissing() && (!(await isLastTap(stored.ask())) || slot.path)) return;
    if (slot.path) return showImg(address(slot));
    if (toValue(readOnly)) return;
    askPermission('camera', 'photos', 'storage');
    const source = await bridge.choose({
      title: '上传照片',
      entries: ['拍照', '相册'],
      cancel: '取消',
    });
    if (source === undefined) return;
    const picture = await bridge.pickPhoto(source === 0 ? 'camera' : 'library');
    if (picture) await saveImg(picture, slot);
  }

  async function saveImg(picture: string, slot: PhotoSlot) {
    if (!unitId) {
      slot.path = picture;
      return;
    }
    const answer = await call(
      endpoints.addPhoto,
      { unitId: unitId() },
      { ...progress('上传中', '请稍后。。。', '上传图片失败'), failure, file: picture },
    );
    if (answer?.data) slot.path = answer.data;
  }

  function showImg(picture: string) {
    bridge.photoViewer.open({
      pictures: [picture],
      background: '#000',
      onTap: titleBar ? undefined : closeView,
      onClose: () => clearTimeout(timer),
    });
    const timer = setTimeout(() => {
      if (!titleBar) return;
      openFrame({
        name: titleBar,
        page: titleBar,
        place: { top: bridge.system === 'ios' ? 0 : 24, height: 60 },
        background: '#000000',
        bounces: false,
      });
    }, 800);
  }

  async function delImg(slot: PhotoSlot) {
    const { path } = slot;
    if (unitId && !held.has(path)) {
      const deleted = await call(
        endpoints.deletePhoto,
        { fileUrl: path },
        // One that nobody knows to be there still makes room for another.
        {
          ...progress('删除中', undefined, '删除图片失败'),
          failure,
          noAnswer: '',
          noneWhen: 'lost',
        },
      );
      if (!deleted) return;
    }
    slot.path = '';
  }

  /** The stored record was changed: deletes the photos that it let go of. */
  function letGo() {
    const kept = new Set(slots.map(slot => slot.path));
    for (const path of held) {
      if (!kept.has(path)) call(endpoints.deletePhoto, { fileUrl: path }, silent);
    }
    show(slots.map(slot => slot.path));
  }

  /** The photos as a record sends them: whatever answer comes, it may have them from then on. */
  function paths() {
    for (const { path } of slots) if (path) held.add(path);
    const fields = names.map((name, index) => [name, slots[index].path]);
    return Object.fromEntries(fields) as Record<Name, string>;
  }

  return {
    slots,
    paths,
    address,
    show,
    uploadHeadPic,
    delImg,
    letGo,
    offers: { closeView },
  };
}
