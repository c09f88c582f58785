import {parseAppLink} from '@library/common/links';
import {appStorage, pageInstance, RequestUtils} from '@library/common/session';
import {preloadPage} from '@library/core/navigation';
import {whenQuiet} from '@library/core/quiet';
import {fetchAhead} from '@platform/bundleLoader/ahead';
import {knownBundles} from '@platform/bundleLoader/catalog';
import {whenIdle} from '@platform/idle';
import {startWorker} from '@platform/serviceWorker';
import {ostrelRoutes} from './routes';

async function preload(route: (typeof ostrelRoutes)[keyof typeof ostrelRoutes]) {
  await new Promise<void>(whenIdle);
  await preloadPage(route);
}

/** One after the other, so that pages which the user opens meanwhile aren't delayed. */
async function preloadPages() {
  for (const route of Object.values(ostrelRoutes)) await preload(route);
}

/**
 * Loads the code of the home page, and the list of the apps with cards there, while the back end is asked for the user.
 */
export async function preloadHomePage() {
  const session = await appStorage.getItem(RequestUtils.getAuthSessionKey()).catch(() => null);
  if (!session) return;
  await preload(ostrelRoutes.HomePage);
  await knownBundles().catch(() => {});
}

/** The apps of the footer's tabs and of the home page's tools. */
function appsWithinReach(): ReadonlySet<string> {
  const tabs = pageInstance.getAppLayoutPage().flatMap(tab => [tab, ...tab.children]);
  const tools = pageInstance.getCommonToolConfigsV2().customCommonTool.list;
  const links = tools.map(({jumpSchema}) => parseAppLink(jumpSchema ?? ''));
  return new Set([...tabs, ...links].flatMap(target => target?.appKey ?? []));
}

/** Loads the pages that the user may open next, as soon as nothing else is being loaded. */
export const preloadWhenQuiet = () =>
  whenQuiet(async () => {
    // The worker shows the phone's photos. Without a network, where the first ones may be chosen, it can't be started.
    startWorker().catch(() => {});
    await preloadPages();
    await fetchAhead(appsWithinReach()).catch(() => {});
  });
