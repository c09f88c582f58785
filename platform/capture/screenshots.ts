import {DeviceEventEmitter} from 'react-native-web';

export const SCREENSHOT_EVENT = 'ScreenShotEvent';

let isWatching = false;

/** Sends the phone's event for a screenshot. Browsers only report the keyboard's key for it. */
export function watchScreenshots() {
  if (isWatching) return;
  isWatching = true;
  addEventListener('keyup', ({key}) => {
    if (key === 'PrintScreen') DeviceEventEmitter.emit(SCREENSHOT_EVENT);
  });
}
