import type {AppKey, PageName} from '@library/core/navigation';
import {chineseMapForAllRoutes, pageIdMapForAllRoutes} from '../constants/pageTables';

/** The id of a page in analytics, and its name for people. */
export type PageLabel = {readonly id?: string; readonly title?: string};
export type PageLabels<App extends AppKey> = {readonly [Page in PageName<App>]?: PageLabel};

const labels = new Map<string, ReadonlyMap<string, PageLabel>>();

/** Sets the labels of a micro-app's pages. */
export const describePages = <App extends AppKey>(appKey: App, pages: PageLabels<App>) =>
  void labels.set(appKey, new Map(Object.entries(pages)));

/**
 * Reads only the table's own entries, because the name comes from a page or a link and may be anything, such as
 * "constructor".
 */
export const entryOf = <Value>(
  table: Readonly<Record<string, Value>> = {},
  name: unknown,
): Value | undefined => (typeof name === 'string' && Object.hasOwn(table, name) ? table[name] : undefined);

const labelOf = (appKey: string, routeName: string) => labels.get(appKey)?.get(routeName);

/** The page's id in analytics; empty if it has none. */
export const getPageId = (appKey: string, routeName: string): string =>
  labelOf(appKey, routeName)?.id ?? entryOf(entryOf(pageIdMapForAllRoutes, appKey), routeName) ?? '';

/** The page's name in analytics, or else its route name. */
export const getPageTitle = (appKey: string, routeName: string): string =>
  labelOf(appKey, routeName)?.title ?? entryOf(chineseMapForAllRoutes, routeName) ?? routeName;
