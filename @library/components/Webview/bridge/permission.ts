import {type PermissionTip, withPermissionBanner} from '@library/common/permissions';
import {checkMultiple, type PermissionName, PERMISSIONS, request} from '@platform/permissions';
import {Platform} from 'react-native';

/** The permissions that a web page can request, by the names that it uses. */
export const appPermissions = new Map<unknown, readonly PermissionName[]>([
  ['location', [PERMISSIONS.coarseLocation, PERMISSIONS.fineLocation]],
  ['audio', [PERMISSIONS.microphone]],
  ['camera', [PERMISSIONS.camera]],
]);

async function requestAll(names: readonly PermissionName[]): Promise<boolean> {
  for (const name of names) if ((await request(name)) !== 'granted') return false;
  return true;
}

/**
 * Requests the missing permissions, with a banner that shows the reason. If the system won't ask again, nothing is
 * requested.
 */
export async function jsbRequestPermission(
  permissions: PermissionName | readonly PermissionName[],
  tip?: PermissionTip,
): Promise<boolean> {
  const names = [permissions].flat();
  const statuses: Partial<Awaited<ReturnType<typeof checkMultiple>>> = await checkMultiple(names).catch(
    () => ({}),
  );
  if (names.some(name => statuses[name] === 'blocked')) return false;
  const missing = names.filter(name => statuses[name] !== 'granted');
  if (missing.length === 0) return true;
  // iPhones show the reason themselves.
  const banner = Platform.OS === 'android' && (tip?.title || tip?.description) ? tip : undefined;
  return withPermissionBanner(banner, () => requestAll(missing)).catch(() => false);
}
