import {getPageId} from '@library/common/analytics';
import {
  type AppKey,
  getCurrentApp,
  getCurrentRoute,
  type NavState,
  PageContext,
} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {useCallback, useContext, useEffectEvent, useLayoutEffect} from 'react';
import {type MenuInfo, menuInfoHolder} from '../content/menus';
import {learningCollector} from './collector';

type Fields = Readonly<Record<string, unknown>>;
type Seen = {readonly name: string; readonly pageId: string};
type Stay = Seen & {
  readonly entry: string;
  readonly since: number;
  readonly source: Seen;
  /** Since the view was told: the stay names it, whatever menu other pages are in by then. */
  readonly menuCode?: string;
};

const APP: AppKey = 'marketing_service';

/** They tell of their views themselves, with the material. */
const CUSTOMER_PAGE_PV_PATH = ['MaterialDetail', 'MaterialDetailPoster'];

/** It says in which menu the user is, once it stands. */
const PAGE_OF_MENUS = 'MarketingBooks';

/** Stays are told in whole seconds. */
const wholeSecond = () => Math.floor(Date.now() / 1000) * 1000;

const pageInFront = (nav: NavState): Seen => {
  const {routeName: name} = getCurrentRoute(nav);
  return {name, pageId: getPageId(getCurrentApp(nav).routeName, name)};
};

/** The page that the user is on, until he has left the app: also one of another app that was opened from here. */
let current: Stay | undefined;
/** What pages have told of themselves, by their place among the open pages: who comes back goes on. */
let extInfo: ReadonlyMap<string, Fields> = new Map();
onUserReset(() => {
  current = undefined;
  extInfo = new Map();
});

function reportView() {
  if (!current || current.menuCode !== undefined) return;
  const {name, pageId} = current;
  if (CUSTOMER_PAGE_PV_PATH.includes(name)) return;
  const {menuCode} = menuInfoHolder.get();
  current = {...current, menuCode};
  learningCollector.collect('page_flow', {
    current_page: name,
    func_type: '页面pv',
    ext_info: {menuCode},
    current_page_id: pageId,
  });
}

function reportStay({name, pageId, source, since, entry, menuCode = menuInfoHolder.get().menuCode}: Stay) {
  const duration = wholeSecond() - since;
  learningCollector.collect('page_duration', {
    current_page: name,
    current_page_id: pageId,
    source_page: source.name,
    source_page_id: source.pageId,
    ext_info: {menuCode, ...extInfo.get(entry)},
    page_duration_second_time: duration / 1000,
    page_duration_time: duration,
  });
}

function enter(nav: NavState, source: Seen) {
  const seen = pageInFront(nav);
  current = {...seen, entry: getCurrentRoute(nav).id, since: wholeSecond(), source};
  if (seen.name !== PAGE_OF_MENUS) reportView();
}

/** The user is in this menu now; without one, in the menu where he was. */
export function enterMenu(menu: Partial<MenuInfo> | undefined) {
  menuInfoHolder.update(menu);
  if (current?.name !== PAGE_OF_MENUS) return;
  reportView();
  // From now on his time counts for the new menu.
  current = {...current, menuCode: menuInfoHolder.get().menuCode};
}

const isOpen = ({routes}: NavState) => routes.some(({routeName}) => routeName === APP);

/** Closes the page left and opens the one that the user has come to, if he has moved at all. */
function follow(nav: NavState) {
  if (!current || current.entry === getCurrentRoute(nav).id) return;
  // He may have left before the page stood.
  reportView();
  const left = current;
  current = undefined;
  reportStay(left);
  if (isOpen(nav)) enter(nav, left);
  const entries = new Set(nav.routes.flatMap(({routes}) => routes.map(({id}) => id)));
  extInfo = new Map([...extInfo].filter(([entry]) => entries.has(entry)));
}

function addFields(entry: string, fields: Fields) {
  extInfo = new Map(extInfo).set(entry, {...extInfo.get(entry), ...fields});
}

/** Tells of each page that is seen from the app, and for how long, as long as the app is open. */
export function usePageTracker({from}: {from?: string}) {
  const {getState, subscribe} = useHostStore();
  const read = () => (getState() as {nav: NavState}).nav;
  const moved = useEffectEvent(() => follow(read()));
  const opened = useEffectEvent(() => {
    const nav = read();
    if (isOpen(nav) && !current) enter(nav, {name: nav.from, pageId: from ? getPageId(from, nav.from) : ''});
  });
  // Before the page's own effects: what it tells of itself belongs to it.
  useLayoutEffect(() => {
    opened();
    return subscribe(() => moved());
  }, [subscribe]);
}

/** Adds to what is told of the stay on this page, whatever page is in front by then. */
export function useUpdateExtInfo(): (fields: Fields) => void {
  const page = useContext(PageContext);
  return useCallback(fields => page && addFields(page.id, fields), [page]);
}
