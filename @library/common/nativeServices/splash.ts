import {SplashScreen as picture} from '@platform/screen/splash';
import {DeviceEventEmitter} from 'react-native';

export const SplashScreenEvents = {
  onShow: 'OSTREL_APP_SPLASH_SCREEN_ON_SHOW',
  onHide: 'OSTREL_APP_SPLASH_SCREEN_ON_HIDE',
} as const;

function change(event: string, work: () => void) {
  try {
    DeviceEventEmitter.emit(event);
  } catch {
    // A listener that fails must not keep the splash on the screen.
  }
  setTimeout(work);
}

export const SplashScreen = {
  show: () => change(SplashScreenEvents.onShow, picture.show),
  hide: () => change(SplashScreenEvents.onHide, picture.hide),
};
