import {parseAppLink} from '@library/common/links';
import {appStorage, pageInstance, RequestUtils} from '@library/common/session';
import {preloadPage} from '@library/core/navigation';
import {whenQuiet} from '@library/core/quiet';
import {fetchAhead} from '@platform/bundleLoader/ahead';
import {knownBundles} from '@platform/bundleLoader/catalog';
import {whenIdle} from '@platform/idle';
import {ostrelRoutes} from './routes';

async function preload(route: (typeof ostrelRoutes)[keyof typeof ostrelRoutes]) {
  await new Promise<void>(whenIdle);
  await preloadPage(route);
}

/** One after the other: the user may press something in between. */
async function preloadPages() {
  for (const route of Object.values(ostrelRoutes)) await preload(route);
}

/**
 * Whoever is signed in comes to the home page: its code, and the list of the apps that have cards there, are loaded
 * while the back end is asked who he is.
 */
export async function preloadHomePage() {
  const session = await appStorage.getItem(RequestUtils.getAuthSessionKey()).catch(() => null);
  if (!session) return;
  await preload(ostrelRoutes.HomePage);
  await knownBundles().catch(() => {});
}

/** The apps behind the footer's tabs and the home page's tools. */
function appsWithinReach(): ReadonlySet<string> {
  const tabs = pageInstance.getAppLayoutPage().flatMap(tab => [tab, ...tab.children]);
  const tools = pageInstance.getCommonToolConfigsV2().customCommonTool.list;
  const links = tools.map(({jumpSchema}) => parseAppLink(jumpSchema ?? ''));
  return new Set([...tabs, ...links].flatMap(target => target?.appKey ?? []));
}

/** Has what may be opened next there before it is, once nobody waits for anything else. */
export const preloadWhenQuiet = () =>
  whenQuiet(async () => {
    await preloadPages();
    await fetchAhead(appsWithinReach()).catch(() => {});
  });
