import {RunCode} from '@platform/bundleLoader';
import {OstrelAppManager} from '../appManager';
import {hostServices} from '../hostServices';
import {
  absentKeys,
  type EmbedRegistration,
  loadedKeys,
  noteLoaded,
  registerComponent,
  registrationsOf,
} from './registry';

/** Has the phone run a bundle for the components that it lends. Tells whether it ran. */
const loadJSCode = (loadKey: string) =>
  new Promise<boolean>(resolve => {
    OstrelAppManager.loadJsCode('runComponent', loadKey, (result, _bundle, update) => {
      const hasRun = result.code === RunCode.ran;
      // With a message the list of apps could not be read.
      if (result.code === RunCode.missing && !result.message) absentKeys.add(loadKey);
      // Host pages borrow: while an app is in front nobody waits for them, and its user may be typing.
      const isAwaited = OstrelAppManager.getCurrentMicroAppKey() === 'ostrel_app';
      const isOutdated = update !== undefined || (isAwaited && result.code === RunCode.newerRelease);
      const restarted = isOutdated ? hostServices.restart().catch(() => {}) : Promise.resolve();
      void restarted.then(() => resolve(hasRun));
    });
  });

/** The components that an app lends to a host page. The app's bundle runs first when it hasn't yet. */
async function getPageComponents(inPage: string, appKey = '', loadKey = ''): Promise<EmbedRegistration[]> {
  const app = appKey || OstrelAppManager.getCurrentMicroAppKey();
  if (app === 'ostrel_app') return registrationsOf(app, inPage);

  const key = loadKey || `${app}_${inPage}`;
  if (!loadedKeys.has(key)) {
    const hasRun = await loadJSCode(key);
    if (hasRun) noteLoaded(key);
    // Another place may have had more luck meanwhile.
    else if (!loadedKeys.has(key)) return [];
  }
  return registrationsOf(app, inPage);
}

export const OstrelEmbedManager = {registerComponent, getPageComponents, loadJSCode};
