import {BackHandler} from '../backKey';

export const isSystemDialogOpen = () => document.querySelector('dialog[open]') !== null;

/** The event that closes dialogs about the user's work at the end of his session. */
export const USER_LEFT = 'userleft';

export const closeDialogsOfUser = () =>
  document.querySelectorAll('dialog[open]').forEach(dialog => dialog.dispatchEvent(new Event(USER_LEFT)));

/** Opens a dialog of the system above all apps. While it is open, only it gets the back key. */
export function openSystemDialog(className: string, pressedBack: () => void) {
  const dialog = document.createElement('dialog');
  dialog.className = className;
  // The browser doesn't close the dialog at Escape, which goes the way of the back key.
  dialog.setAttribute('closedby', 'none');
  const backKey = BackHandler.addEventListener('hardwareBackPress', () => {
    pressedBack();
    return true;
  });
  // Older browsers close it all the same, so it is opened again.
  dialog.addEventListener('close', () => {
    pressedBack();
    if (dialog.isConnected) dialog.showModal();
  });
  document.body.append(dialog);
  dialog.showModal();
  return {
    dialog,
    /** False if the dialog was closed already, for example by the first tap of a double tap. */
    close(): boolean {
      if (!dialog.isConnected) return false;
      dialog.remove();
      backKey.remove();
      return true;
    },
  };
}

export const textElement = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, textContent: string) =>
  Object.assign(document.createElement(tag), {textContent});
