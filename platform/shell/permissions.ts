/*
 * Answers whether the app may use something of the device, from one set of granted permissions.
 * The browser's own state fills that set at the start and on each change; a request asks for what
 * is still absent and adds what the user allows.
 */
import type { Permission, Permissions } from '../bridge.ts';
import { openMedia, stopMedia } from './camera.ts';

/** A browser lets its user choose pictures and keeps the app's data without asking. */
const granted = new Set<Permission>(['photos', 'storage']);

const browserNames: Partial<Record<Permission, string>> = {
  camera: 'camera',
  microphone: 'microphone',
  location: 'geolocation',
};

/** Learns what was granted earlier, and follows changes in the browser's settings. */
export async function watchPermissions(): Promise<void> {
  for (const [permission, name] of Object.entries(browserNames) as [Permission, string][]) {
    // Without this API, or for a name the browser doesn't know, the permission stays out of the
    // set until a request succeeds.
    const status = await navigator.permissions
      ?.query({ name: name as PermissionName })
      .catch(() => undefined);
    if (!status) continue;
    const note = () => {
      if (status.state === 'granted') granted.add(permission);
      else granted.delete(permission);
    };
    note();
    status.addEventListener('change', note);
  }
}

async function ask(permission: Permission): Promise<boolean> {
  if (permission === 'camera' || permission === 'microphone') {
    // Opening the device is what makes the browser ask; the stream itself isn't needed and is
    // stopped at once.
    const stream = await openMedia(permission === 'camera' ? { video: true } : { audio: true });
    stopMedia(stream);
    return !!stream;
  }
  if (permission !== 'location') return false;
  return new Promise(resolve => {
    if (!navigator.geolocation) return resolve(false);
    // Only a refusal counts as no: a timeout or an unknown position still means the user didn't
    // deny it.
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      ({ code, PERMISSION_DENIED }) => resolve(code !== PERMISSION_DENIED),
    );
  });
}

export const permissions: Permissions = {
  has: permission => granted.has(permission),
  async request(wanted) {
    // One question after another; what is granted already isn't asked again.
    for (const permission of wanted) {
      if (!granted.has(permission) && (await ask(permission))) granted.add(permission);
    }
    return wanted.every(permission => granted.has(permission));
  },
};
