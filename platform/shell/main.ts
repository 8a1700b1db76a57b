/*
 * Starts the app: names the document after the manifest, sets up what pages rely on, and opens the
 * root window.
 */
import './screen.css';
import { startBackKey } from './back.ts';
import { adoptDocuments } from './documents.ts';
import { manifest } from './manifest.ts';
import { keepFiles } from './packaged.ts';
import { watchPermissions } from './permissions.ts';
import { resolve } from './store.ts';
import { openWindow } from './windows.ts';

document.title = manifest.name;
document.querySelector<HTMLLinkElement>('#icon')!.href = resolve(manifest.icon);
// Must come before the first window opens, since a page asks for `bridgeOf` as soon as it loads.
adoptDocuments();
startBackKey();
watchPermissions();
document.querySelector<HTMLElement>('#start')!.hidden = true;
openWindow({ name: 'root', page: manifest.start });
// A browser may refuse to keep anything; the app works all the same.
keepFiles().catch(reason => console.warn('This browser keeps no package:', reason));
