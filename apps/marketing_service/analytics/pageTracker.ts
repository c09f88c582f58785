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
import {menuInfoHolder} from '../content/menus';
import {learningCollector} from './collector';

type Fields = Readonly<Record<string, unknown>>;
type Seen = {readonly name: string; readonly pageId: string};
type Stay = Seen & {readonly entry: string; readonly since: number; readonly source: Seen};

const APP: AppKey = 'marketing_service';

/** Pages that report their views themselves, with the material. */
const CUSTOMER_PAGE_PV_PATH = ['MaterialDetail', 'MaterialDetailPoster'];

/** The current time in whole seconds, as stays are reported in these. */
const wholeSecond = () => Math.floor(Date.now() / 1000) * 1000;

const pageInFront = (nav: NavState): Seen => {
  const {routeName: name} = getCurrentRoute(nav);
  return {name, pageId: getPageId(getCurrentApp(nav).routeName, name)};
};

/**
 * The stay on the page in front, until the user leaves the app. The page may be one of another app, opened from here.
 */
let current: Stay | undefined;
/**
 * Fields that pages have added to their stays, by the id of the open page: on the way back to a page they still count.
 */
let extInfo: ReadonlyMap<string, Fields> = new Map();
onUserReset(() => {
  current = undefined;
  extInfo = new Map();
});

const ownMenu = () => ({menuCode: menuInfoHolder.get().menuCode});

function reportView({name, pageId}: Seen) {
  if (CUSTOMER_PAGE_PV_PATH.includes(name)) return;
  learningCollector.collect('page_flow', {
    current_page: name,
    func_type: '页面pv',
    ext_info: ownMenu(),
    current_page_id: pageId,
  });
}

function reportStay({name, pageId, source, since, entry}: Stay) {
  const duration = wholeSecond() - since;
  learningCollector.collect('page_duration', {
    current_page: name,
    current_page_id: pageId,
    source_page: source.name,
    source_page_id: source.pageId,
    ext_info: {...ownMenu(), ...extInfo.get(entry)},
    page_duration_second_time: duration / 1000,
    page_duration_time: duration,
  });
}

function enter(nav: NavState, source: Seen) {
  const seen = pageInFront(nav);
  current = {...seen, entry: getCurrentRoute(nav).id, since: wholeSecond(), source};
  reportView(seen);
}

const isOpen = ({routes}: NavState) => routes.some(({routeName}) => routeName === APP);

/** Reports the stay on the former page, and begins that on the new one, if the user has moved. */
function follow(nav: NavState) {
  if (!current || current.entry === getCurrentRoute(nav).id) return;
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

/** Reports the view of each page while the app is open, and the time spent on it. */
export function usePageTracker({from}: {from?: string}) {
  const {getState, subscribe} = useHostStore();
  const read = () => (getState() as {nav: NavState}).nav;
  const opened = useEffectEvent(() => {
    const nav = read();
    if (isOpen(nav) && !current) enter(nav, {name: nav.from, pageId: from ? getPageId(from, nav.from) : ''});
  });
  // Nothing is current when the user comes back from the sign-in page after the end of his session.
  const moved = useEffectEvent(() => (current ? follow(read()) : opened()));
  // Runs before the effects of the page, which may already add fields to its stay.
  useLayoutEffect(() => {
    opened();
    return subscribe(() => moved());
  }, [subscribe]);
}

/** Adds fields to the stay on this page, even if another page is in front by then. */
export function useUpdateExtInfo(): (fields: Fields) => void {
  const page = useContext(PageContext);
  return useCallback(fields => page && addFields(page.id, fields), [page]);
}
