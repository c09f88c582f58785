import {updateTimeLocalStore, UsageReporter} from '@library/common/analytics';
import {AppState, Platform} from 'react-native';

/** On Android the host notes the entry time itself when the app comes back, and would overwrite an earlier one. */
const AFTER_HOST = Platform.OS === 'android' ? 510 : 0;

const notePageEntered = (delay: number, timeOf: () => number) =>
  setTimeout(() => void updateTimeLocalStore(() => ({pageEnterTime: timeOf()})).catch(() => {}), delay);

/** For the one version of the host that doesn't report how long pages are used. */
export function fixPageDurationReport() {
  new UsageReporter().init();
  AppState.addEventListener('change', state => {
    if (state === 'active') notePageEntered(AFTER_HOST, Date.now);
    else if (state === 'background') notePageEntered(10, () => 0);
  });
}
