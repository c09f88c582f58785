import {BackHandler} from './backKey';

export const isSystemDialogOpen = () => document.querySelector('dialog[open]') !== null;

/** So long after a tap comes the second one of a double tap, in milliseconds. */
const DOUBLE_TAP = 500;

const dropSecondTap = (event: MouseEvent) => {
  if (event.detail < 2) return;
  event.stopPropagation();
  event.preventDefault();
};

/** The second tap on a button that has closed the window would press whatever lies below it. */
function coverForDoubleTap() {
  document.addEventListener('click', dropSecondTap, true);
  setTimeout(() => document.removeEventListener('click', dropSecondTap, true), DOUBLE_TAP);
}

/** A window of the system's above every app, which alone hears the back key while it is open. */
export function openSystemDialog(className: string, pressedBack: () => void) {
  const dialog = document.createElement('dialog');
  dialog.className = className;
  // The back key is heard as any other time, and nothing below hears it.
  dialog.setAttribute('closedby', 'none');
  const backKey = BackHandler.addEventListener('hardwareBackPress', () => {
    pressedBack();
    return true;
  });
  // Older browsers close it by themselves all the same.
  dialog.addEventListener('close', () => {
    pressedBack();
    if (dialog.isConnected) dialog.showModal();
  });
  document.body.append(dialog);
  dialog.showModal();
  return {
    dialog,
    /** False when it was closed before: a second tap finds nothing. */
    close(): boolean {
      if (!dialog.isConnected) return false;
      dialog.remove();
      backKey.remove();
      coverForDoubleTap();
      return true;
    },
  };
}

export const textElement = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, textContent: string) =>
  Object.assign(document.createElement(tag), {textContent});
