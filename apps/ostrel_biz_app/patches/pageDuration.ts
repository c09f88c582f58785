import {getPageTitle, updateTimeLocalStore, UsageReporter} from '@library/common/analytics';
import {AppState, Platform} from 'react-native';

/** What reports call the pages for which the host has no name of its own. */
const routeChineseNameMap: Readonly<Record<string, string>> = {CustomerAdd: '客户报备'};

const titleOf: typeof getPageTitle = (appKey, routeName) =>
  Object.hasOwn(routeChineseNameMap, routeName)
    ? (routeChineseNameMap[routeName] as string)
    : getPageTitle(appKey, routeName);

/** On this phone the host notes first that the app is back, and would undo an earlier note. */
const AFTER_HOST = Platform.OS === 'android' ? 510 : 0;

const notePageEntered = (delay: number, timeOf: () => number) =>
  setTimeout(() => void updateTimeLocalStore(() => ({pageEnterTime: timeOf()})).catch(() => {}), delay);

/** For the one version of the host that doesn't tell how long it is used. */
export function fixPageDurationReport() {
  new UsageReporter(titleOf).init();
  AppState.addEventListener('change', state => {
    if (state === 'active') notePageEntered(AFTER_HOST, Date.now);
    else if (state === 'background') notePageEntered(10, () => 0);
  });
}
