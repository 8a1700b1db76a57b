import './launcher.css';
import { button, element } from './dom.ts';
import { manifest } from './manifest.ts';
import { cover } from './modal.ts';
import { resolve } from './store.ts';
import { closeAll } from './windows.ts';

/** Covers the app with a phone's home screen; a tap on the app's icon leaves it. */
function showLauncher(hint: string, onOpen: () => void): void {
  const picture = element('img');
  picture.src = resolve(manifest.icon);
  picture.alt = manifest.name;
  const icon = button('icon', '', () => {
    uncover();
    onOpen();
  });
  icon.append(picture);
  const launcher = element(
    'section',
    'launcher',
    icon,
    element('strong', '', manifest.name),
    element('p', '', hint),
  );
  const uncover = cover(launcher);
}

export function toLauncher(): void {
  showLauncher('应用在后台运行，点击图标返回', () => {});
}

/** Nothing of the app stays; the icon starts it anew. */
export function closeApp(): void {
  closeAll();
  showLauncher('应用已退出，点击图标重新启动', () => location.reload());
}
