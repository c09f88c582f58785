import {check, type PermissionName, PERMISSIONS, type PermissionStatus, request} from '.';
import {openSystemDialog, textElement} from '../dialogs/systemDialog';
import {isIPhone} from '../device/whichPhone';

const entries: readonly (readonly [string, PermissionName])[] = [
  ['位置', PERMISSIONS.fineLocation],
  ['相机', PERMISSIONS.camera],
  ['麦克风', PERMISSIONS.microphone],
  ['通知', PERMISSIONS.notifications],
  ['设备信息', PERMISSIONS.phoneState],
  ['本地网络', PERMISSIONS.localNetwork],
];

/** The app's own question can still be asked from here when the app itself may not ask it any more. */
const asShown = (name: PermissionName, status: PermissionStatus) =>
  name === PERMISSIONS.phoneState && status === 'blocked' ? 'denied' : status;

const labels = {granted: '已允许', blocked: '已禁止', unavailable: '不支持'};

/** Only who was asked for the local network needs it: few companies have back ends there. */
const isListed = (name: PermissionName, status: PermissionStatus) =>
  name !== PERMISSIONS.localNetwork || status === 'granted' || status === 'blocked';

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
  const help = textElement(
    'p',
    `已禁止的权限，请在浏览器的网站设置中修改${isIPhone ? '，然后重新加载' : ''}`,
  );
  // iPhones tell a page of the change only after that, and have no button for it on the home screen.
  const reload = textElement('button', '重新加载');
  reload.addEventListener('click', () => location.reload());
  help.hidden = true;
  reload.hidden = true;

  function showStatus(line: HTMLElement, title: string, name: PermissionName, status: PermissionStatus) {
    line.replaceChildren(textElement('span', title));
    if (status === 'blocked') {
      help.hidden = false;
      reload.hidden = !isIPhone;
    }
    if (status !== 'denied') return line.append(textElement('span', labels[status]));
    const button = textElement('button', '允许');
    button.addEventListener('click', async () =>
      showStatus(line, title, name, asShown(name, await request(name))),
    );
    line.append(button);
  }

  dialog.append(textElement('h2', '应用权限'));
  for (const [at, [title, name]] of entries.entries()) {
    const status = statuses[at] ?? 'unavailable';
    if (!isListed(name, status)) continue;
    const line = document.createElement('div');
    showStatus(line, title, name, status);
    dialog.append(line);
  }
  const row = document.createElement('footer');
  const button = textElement('button', '关闭');
  button.addEventListener('click', close);
  row.append(reload, button);
  dialog.append(help, row);
}
