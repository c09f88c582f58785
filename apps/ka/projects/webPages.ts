import {pagesWithSession} from '@library/common/config';
import type {OstAppBridgeManager} from '@library/components/Webview';
import {pageUrl} from '@library/shared/web';
import {openSchema} from '../text/links';

type ProjectPage = {path: string; /** The real one, also in tests. */ isProduction?: boolean; query: object};

/** A web page about projects. Empty entries of the query are left out. */
export const projectPageUrl = ({path, isProduction = false, query}: ProjectPage): string =>
  pageUrl({
    host: (isProduction ? pagesWithSession.in('production') : pagesWithSession).projectPages,
    path,
    query,
  });

/** A name as those pages take it: encoded once more than the rest of the address. */
export const nameInQuery = (name: unknown): string =>
  encodeURIComponent(typeof name === 'number' || typeof name === 'string' ? name : '');

/** Opens the page's links in the app. */
export function openLinksOf(bridge: OstAppBridgeManager, onOpened?: (link: string) => void) {
  bridge.registerApi('HyperLinkCk', link => {
    if (typeof link !== 'string') return;
    openSchema(link);
    onOpened?.(link);
  });
}
