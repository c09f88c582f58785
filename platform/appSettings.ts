import {check, type PermissionName, PERMISSIONS, type PermissionStatus, request} from './permissions';
import {openSystemDialog, textElement} from './systemDialog';

const entries: readonly (readonly [string, PermissionName])[] = [
  ['位置', PERMISSIONS.fineLocation],
  ['相机', PERMISSIONS.camera],
  ['麦克风', PERMISSIONS.microphone],
  ['通知', PERMISSIONS.notifications],
  ['设备信息', PERMISSIONS.phoneState],
];

/** The app's own question can still be asked from here when the app itself may not ask it any more. */
const asShown = (name: PermissionName, status: PermissionStatus) =>
  name === PERMISSIONS.phoneState && status === 'blocked' ? 'denied' : status;

const labels = {granted: '已允许', blocked: '已禁止', unavailable: '不支持'};

function showStatus(line: HTMLElement, title: string, name: PermissionName, status: PermissionStatus) {
  line.replaceChildren(textElement('span', title));
  if (status !== 'denied') return line.append(textElement('span', labels[status]));
  const button = textElement('button', '允许');
  button.addEventListener('click', async () =>
    showStatus(line, title, name, asShown(name, await request(name))),
  );
  line.append(button);
}

/**
 * Opens the app's page in the system settings. It lists the permissions, and asks for those that the browser can still
 * be asked for.
 */
export async function openAppSettings() {
  const statuses = await Promise.all(
    entries.map(async ([, name]) =>
      asShown(name, await check(name).catch((): PermissionStatus => 'unavailable')),
    ),
  );
  const {dialog, close} = openSystemDialog('system-alert', () => void close());
  dialog.append(textElement('h2', '应用权限'));
  for (const [at, [title, name]] of entries.entries()) {
    const line = document.createElement('div');
    showStatus(line, title, name, statuses[at] ?? 'unavailable');
    dialog.append(line);
  }
  if (statuses.includes('blocked'))
    dialog.append(textElement('p', '已禁止的权限，请在浏览器的网站设置中修改'));
  const row = document.createElement('footer');
  const button = textElement('button', '关闭');
  button.addEventListener('click', close);
  row.append(button);
  dialog.append(row);
}
