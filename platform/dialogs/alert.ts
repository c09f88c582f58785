import type {AlertButton, AlertOptions} from 'react-native';
import {openSystemDialog, textElement, USER_LEFT} from './systemDialog';

type Question = {
  title?: string;
  message?: string;
  buttons?: AlertButton[];
  options?: AlertOptions;
  /** Added to the class names of the dialog. */
  className?: string;
};

export function ask({title, message, buttons, options, className = ''}: Question) {
  const {dialog, close} = openSystemDialog(`system-alert ${className}`, () => {
    if (options?.cancelable && close()) options.onDismiss?.();
  });
  dialog.ariaLabel = title || message || null;
  if (title) dialog.append(textElement('h2', title));
  if (message) dialog.append(textElement('p', message));

  const row = document.createElement('footer');
  for (const {text, onPress} of buttons?.length ? buttons : [{text: '确定'} as AlertButton]) {
    const button = textElement('button', text ?? '确定');
    button.addEventListener('click', () => {
      if (close()) onPress?.();
    });
    row.append(button);
  }
  dialog.append(row);
  return {dialog, close};
}

/** The system's dialog, which lies above everything until one of its buttons is pressed. */
export const Alert = {
  alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) {
    const {dialog, close} = ask({title, message, buttons, options});
    dialog.addEventListener(USER_LEFT, () => {
      if (close()) options?.onDismiss?.();
    });
  },
};
