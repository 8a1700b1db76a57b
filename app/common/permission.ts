import { bridge, type Permission } from 'platform';

export interface PermissionCheck {
  /** Whether all are granted. */
  status: boolean;
  /** Those still to be asked for. */
  perms: Permission[];
}

export function hasPermission(permissions: Permission[]): PermissionCheck {
  const perms = permissions.filter(permission => !bridge.permissions.has(permission));
  return { status: !perms.length, perms };
}

/** Asks the user; the callback runs after the answer. */
export async function reqPermission(
  permissions: Permission[],
  callback?: (answer: { status: boolean }) => void,
) {
  const status = await bridge.permissions.request(permissions);
  callback?.({ status });
}

/** Asks for what is not granted yet; the page goes on without waiting for the answer. */
export function askPermission(...permissions: Permission[]) {
  const { status, perms } = hasPermission(permissions);
  if (!status) reqPermission(perms);
}

/**
 * Runs the callback once the user has granted or refused what stands in the text, joined by ",". Gives
 * whether everything was granted already; the callback has then run.
 */
export function confirmPer(text: string, callback: (answer: { status: boolean }) => void) {
  const permissions = text.split(',') as Permission[];
  const { status, perms } = hasPermission(permissions);
  if (status) callback(hasPermission(permissions));
  else reqPermission(perms, callback);
  return status;
}
