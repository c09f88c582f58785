import type {AppKey, PageName} from '@library/core/navigation';
import {chineseMapForAllRoutes, pageIdMapForAllRoutes} from '../constants/pageTables';

/** What analytics calls a page: its id, and its name for people. */
export type PageLabel = {readonly id?: string; readonly title?: string};
export type PageLabels<App extends AppKey> = {readonly [Page in PageName<App>]?: PageLabel};

const labels = new Map<string, ReadonlyMap<string, PageLabel>>();

/** Every micro-app brings the labels of its own pages. */
export const describePages = <App extends AppKey>(appKey: App, pages: PageLabels<App>) =>
  void labels.set(appKey, new Map(Object.entries(pages)));

/** The names come from pages and links: one may be anything, such as "constructor". */
export const entryOf = <Value>(
  table: Readonly<Record<string, Value>> = {},
  name: unknown,
): Value | undefined => (typeof name === 'string' && Object.hasOwn(table, name) ? table[name] : undefined);

const labelOf = (appKey: string, routeName: string) => labels.get(appKey)?.get(routeName);

/** An empty text when analytics has none for the page. */
export const getPageId = (appKey: string, routeName: string): string =>
  labelOf(appKey, routeName)?.id ?? entryOf(entryOf(pageIdMapForAllRoutes, appKey), routeName) ?? '';

/** The page's own name when it has no other. */
export const getPageTitle = (appKey: string, routeName: string): string =>
  labelOf(appKey, routeName)?.title ?? entryOf(chineseMapForAllRoutes, routeName) ?? routeName;
