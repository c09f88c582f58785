import {DeviceEventEmitter} from 'react-native-web';

// The first picture stands in index.html, so that it shows before any script runs.
const picture = () => document.getElementById('splash');

export const SplashScreen = {
  show() {
    DeviceEventEmitter.emit('OSTREL_APP_SPLASH_SCREEN_ON_SHOW');
    picture()?.removeAttribute('hidden');
  },
  hide() {
    if (!picture() || picture()?.hasAttribute('hidden')) return;
    DeviceEventEmitter.emit('OSTREL_APP_SPLASH_SCREEN_ON_HIDE');
    picture()?.setAttribute('hidden', '');
  },
  isShown: () => picture()?.hasAttribute('hidden') === false,
};
