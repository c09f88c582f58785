import {RunCode} from '@platform/bundleLoader';
import {OstrelAppManager} from '../appManager';
import {runsByItself} from '../byItself';
import {hostServices} from '../hostServices';
import {
  absentKeys,
  type EmbedRegistration,
  loadedKeys$,
  registerComponent,
  registrationsOf,
} from './registry';

/** Lets the phone run a bundle for the components that it lends. True if it has run. */
const loadJSCode = (loadKey: string) =>
  new Promise<boolean>(resolve => {
    const isAsked = !runsByItself();
    OstrelAppManager.loadJsCode('runComponent', loadKey, (result, _bundle, update) => {
      const hasRun = result.code === RunCode.ran;
      // If there is a message, the list of apps couldn't be read, and the app may exist.
      if (result.code === RunCode.missing && !result.message) absentKeys.add(loadKey);
      // Only host pages show lent components. While a micro-app is in front, a restart would disturb its user, who may
      // be typing. A page that tries again by itself would restart for ever if the files stay broken.
      const isAwaited = isAsked && OstrelAppManager.getCurrentMicroAppKey() === 'ostrel_app';
      const isOutdated = update !== undefined || result.code === RunCode.newerRelease;
      const restarted = isAwaited && isOutdated ? hostServices.restart() : Promise.resolve();
      void restarted.finally(() => resolve(hasRun));
    });
  });

/** The components that an app lends to a host page. The app's bundle runs first when it hasn't yet. */
async function getPageComponents(inPage: string, appKey = '', loadKey = ''): Promise<EmbedRegistration[]> {
  const app = appKey || OstrelAppManager.getCurrentMicroAppKey();
  if (app === 'ostrel_app') return registrationsOf(app, inPage);

  const key = loadKey || `${app}_${inPage}`;
  if (!loadedKeys$.value.has(key)) {
    const hasRun = await loadJSCode(key);
    if (hasRun) loadedKeys$.emit(new Set([...loadedKeys$.value, key]));
    // Another page may have loaded the bundle meanwhile.
    else if (!loadedKeys$.value.has(key)) return [];
  }
  return registrationsOf(app, inPage);
}

export const OstrelEmbedManager = {registerComponent, getPageComponents, loadJSCode};
