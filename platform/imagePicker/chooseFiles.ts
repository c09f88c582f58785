import {isSafari} from '../device/isSafari';
import {PhoneError} from '../phoneError';
import type {PickerOptions} from './types';

const accepted = {photo: 'image/*', video: 'video/*', any: 'image/*,video/*'};

export const cancelled = () => new PhoneError('E_PICKER_CANCELLED', 'User cancelled image selection');

/** Lets the user choose pictures on the phone, or take one if the browser can open the camera. */
export function chooseFiles({mediaType = 'photo', multiple}: PickerOptions, fromCamera = false) {
  return new Promise<File[]>((resolve, reject) => {
    // Without a tap the browser opens no dialog and doesn't report it.
    if (navigator.userActivation?.isActive === false) {
      return reject(new PhoneError('E_PICKER_NO_TAP', 'Pictures can only be chosen after a tap'));
    }
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accepted[mediaType] ?? accepted.photo;
    input.multiple = !!multiple && !fromCamera;
    if (fromCamera) input.capture = 'environment';
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => reject(cancelled()));
    // Some browsers drop a field that isn't in the page while its dialog is open.
    input.hidden = true;
    document.body.append(input);
    const leave = () => input.remove();
    input.addEventListener('change', leave);
    input.addEventListener('cancel', leave);
    // Safari ignores `click` if the caller has waited for something since the tap, and older Chromium ignores `showPicker`.
    if (isSafari) input.showPicker();
    else input.click();
  });
}
