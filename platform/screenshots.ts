import {DeviceEventEmitter} from 'react-native-web';

export const SCREENSHOT_EVENT = 'ScreenShotEvent';

let isWatching = false;

/** Sends the phone's event for a screenshot. Browsers tell of none but those made by the keyboard's key. */
export function watchScreenshots() {
  if (isWatching) return;
  isWatching = true;
  addEventListener('keyup', ({key}) => {
    if (key === 'PrintScreen') DeviceEventEmitter.emit(SCREENSHOT_EVENT);
  });
}
