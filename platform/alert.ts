import type {AlertButton, AlertOptions} from 'react-native';
import {BackHandler} from './backKey';

/** The system's own dialog: a question above everything that waits for one answer. */
export const Alert = {
  alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) {
    const dialog = document.createElement('dialog');
    dialog.className = 'system-alert';
    const line = (tag: string, text: string) =>
      Object.assign(document.createElement(tag), {textContent: text});
    if (title) dialog.append(line('h2', title));
    if (message) dialog.append(line('p', message));

    const close = (answer?: () => void) => {
      // A second tap on a dialog that is going finds nothing.
      if (!dialog.isConnected) return;
      dialog.remove();
      backKey.remove();
      answer?.();
    };
    const row = document.createElement('footer');
    for (const {text, onPress} of buttons?.length ? buttons : [{text: '确定'} as AlertButton]) {
      const button = line('button', text ?? '确定');
      button.addEventListener('click', () => close(() => onPress?.()));
      row.append(button);
    }
    dialog.append(row);
    // The back key is heard as any other time, and nothing below the question hears it.
    dialog.addEventListener('cancel', event => event.preventDefault());
    const backKey = BackHandler.addEventListener('hardwareBackPress', () => {
      if (options?.cancelable) close(options.onDismiss);
      return true;
    });
    document.body.append(dialog);
    dialog.showModal();
  },
};
