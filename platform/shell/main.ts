import './screen.css';
import { startBackKey } from './back.ts';
import { adoptDocuments } from './documents.ts';
import { manifest } from './manifest.ts';
import { watchPermissions } from './permissions.ts';
import { resolve } from './store.ts';
import { openWindow } from './windows.ts';

document.title = manifest.name;
document.querySelector<HTMLLinkElement>('#icon')!.href = resolve(manifest.icon);
adoptDocuments();
startBackKey();
watchPermissions();
openWindow({ name: 'root', page: manifest.start });
