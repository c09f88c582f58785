import {BackHandler} from './backKey';

export const isSystemDialogOpen = () => document.querySelector('dialog[open]') !== null;

/** What a dialog that is about the user's work hears when his session is over: it goes with him. */
export const USER_LEFT = 'userleft';

export const closeDialogsOfUser = () =>
  document.querySelectorAll('dialog[open]').forEach(dialog => dialog.dispatchEvent(new Event(USER_LEFT)));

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
      return true;
    },
  };
}

export const textElement = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, textContent: string) =>
  Object.assign(document.createElement(tag), {textContent});
