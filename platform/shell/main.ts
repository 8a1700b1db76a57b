import './screen.css';
import { startBackKey } from './back.ts';
import { adoptDocuments } from './documents.ts';
import { manifest } from './manifest.ts';
import { watchPermissions } from './permissions.ts';
import { openWindow } from './windows.ts';

document.title = manifest.name;
adoptDocuments();
startBackKey();
watchPermissions();
openWindow({ name: 'root', page: manifest.start });
