import { bridge } from 'platform';
import { stored } from '../session.ts';
import { HttpError, objectStore, putObject } from './objectStore.ts';

export interface FileType {
  title: string;
  /** Joined by ","; "*" for all. */
  extensions: string;
}

type Upload = (
  success?: (link: string, file: File) => void,
  /** One file is picked at a time, whatever this says. */
  multiple?: boolean,
  /** The stored name begins with this, in place of the file's own name. */
  fileName?: string,
  fileTypes?: FileType[],
  /** Such as "20mb". */
  maxSize?: string,
  preview?: (file: File) => void,
  progress?: (file: File) => void,
) => Promise<void>;

export const uploader = '';

/** Lets the page's element `pickfiles` pick a picture and stores it. */
export const upload_cloud: Upload = (
  success,
  multiple,
  fileName,
  _,
  maxSize = '20mb',
  ...watchers
) => {
  const pictures = [{ title: 'Image files', extensions: 'jpeg,png,jpg,bmp' }];
  return upload_file_cloud(success, multiple, fileName, pictures, maxSize, ...watchers);
};

/** The same for any kind of file. */
export const upload_file_cloud: Upload = async (
  success,
  _,
  fileName,
  fileTypes = [{ title: 'All files', extensions: '*' }],
  maxSize = '100mb',
  preview,
  progress,
) => {
  const account = { userName: stored('usename'), deviceId: await bridge.push.deviceId() };
  const token = await objectStore.cloudToken(account);
  if (!token) return;

  const extensions = fileTypes.flatMap(type => type.extensions.split(','));
  const take = async (file?: File) => {
    if (!file) return;
    const { stem, extension } = nameParts(file.name);
    if (!extensions.includes('*') && !extensions.includes(extension.toLowerCase())) {
      return bridge.showMessage('不支持该文件类型');
    }
    if (file.size > bytes(maxSize)) return bridge.showMessage(`文件不能超过${maxSize}`);

    loading(1);
    preview?.(file);
    const name = `${objectStore.folder}${fileName ? fileName + Date.now() : stem}.${extension}`;
    try {
      const key = await putObject(file, name, token, () => progress?.(file));
      success?.(objectStore.publicUrl + key, file);
    } catch (error) {
      if (!(error instanceof HttpError)) bridge.showMessage('上传失败，请检查网络');
    } finally {
      loading(0);
    }
  };

  const container = withoutHandlers('uploadContainer');
  container?.addEventListener('dragover', event => event.preventDefault());
  container?.addEventListener('drop', event => {
    event.preventDefault();
    take(event.dataTransfer?.files[0]);
  });
  withoutHandlers('pickfiles')?.addEventListener('click', () => {
    const input = document.createElement('input');
    input.type = 'file';
    if (!extensions.includes('*')) input.accept = extensions.map(name => `.${name}`).join();
    input.onchange = () => take(input.files?.[0]);
    input.click();
  });
};

/** A name without a point is both stem and extension. */
const nameParts = (name: string) => ({
  stem: name.split('.')[0],
  extension: name.slice(name.lastIndexOf('.') + 1),
});

function bytes(size: string) {
  const [, number, unit = ''] = /^([\d.]+)\s*([kmg]?)/i.exec(size) ?? [];
  return Number(number) * 1024 ** ' kmg'.indexOf(unit.toLowerCase() || ' ');
}

/** Puts a copy in the element's place, so that an earlier upload's handlers are gone. */
function withoutHandlers(id: string) {
  const element = document.getElementById(id);
  element?.replaceWith(element.cloneNode(true));
  return document.getElementById(id);
}

let timer: ReturnType<typeof setTimeout>;

/** Shows (1) or hides the busy indicator, which never stays longer than 100 seconds. */
export function loading(open: number) {
  clearTimeout(timer);
  if (open === 1) bridge.showProgress('加载中');
  else bridge.hideProgress();
  timer = setTimeout(() => bridge.hideProgress(), 100_000);
}
