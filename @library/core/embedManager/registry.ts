import {bundleInRun} from '@platform/bundleLoader';
import type {ComponentType} from 'react';
import {StoreEmitter} from '../store';

/** The host pages that show components lent by micro-apps. */
export const PageRouteEnum = {
  HomePage: 'homepage',
  MyPage: 'mypage',
  OstrelSearch: 'ostrelSearch',
  SystemMessagePage: 'SystemMessagePage',
  CustomerListPage: 'CustomerListPage',
  CommonWebView: 'CommonWebView',
  MessagePage: 'MessagePage',
} as const;

declare global {
  /** The props that each page gives to lent components, by the page's key. The pages add them here. */
  interface LentProps {
    /** The message page gives its components no props that are known here. */
    MessagePage: object;
  }
}

/** The keys of the pages that show lent components. */
export type LendingPage = Extract<keyof LentProps, string>;

export type EmbedRegistration = {
  /** The lending app. */
  appAuthCode: string;
  componentCode: string;
  // The props differ by page: `LentProps` names them.
  component: ComponentType<any>;
};

type Registered = EmbedRegistration & {inPage: string; bundle: string};

let registered: readonly Registered[] = [];
/** The keys whose bundles have run and registered their components. */
export const loadedKeys$ = new StoreEmitter<ReadonlySet<string>>(new Set());
/** The keys of apps that this version doesn't have. Back ends may name apps of newer versions. */
export const absentKeys = new Set<string>();
/** Whether all components of an app that exist are registered. Those of the host always are. */
export const isLoaded = (appKey: string) =>
  !appKey || appKey === 'ostrel_app' || loadedKeys$.value.has(appKey) || absentKeys.has(appKey);

export function registerComponent(inPage: string, registration: EmbedRegistration) {
  const {appAuthCode, componentCode, component} = registration;
  if (!inPage || !appAuthCode || !componentCode || !component) {
    console.log('EmbedManager RegisterComponent Error 参数错误');
    return;
  }
  const known = registered.some(
    other =>
      other.inPage === inPage && other.appAuthCode === appAuthCode && other.componentCode === componentCode,
  );
  if (!known) registered = [...registered, {...registration, inPage, bundle: bundleInRun()}];
}

/** Whether a bundle has registered something. What was registered while no bundle ran counts for each of them. */
export const isOf = (bundle: string | undefined, registrar = '') =>
  !bundle || !registrar || bundle === registrar;

/** The key of a bundle is that of its app, or one for a single page. */
const belongsTo = (key: string, bundle?: string) => (one: Registered) =>
  isOf(bundle, one.bundle) && (key === one.appAuthCode || key === `${one.appAuthCode}_${one.inPage}`);

export const lendsComponents = (key: string, bundle?: string) => registered.some(belongsTo(key, bundle));

export function forgetComponents(key: string, bundle?: string) {
  const isGone = belongsTo(key, bundle);
  registered = registered.filter(one => !isGone(one));
}

/** For tests, which share their modules: gives a function that removes all components that were registered since. */
export function markComponents() {
  const before = registered;
  return () => {
    registered = before;
    loadedKeys$.value = new Set();
    absentKeys.clear();
  };
}

export const registrationsOf = (appKey: string, inPage?: string): EmbedRegistration[] =>
  registered.filter(one => one.appAuthCode === appKey && (inPage === undefined || one.inPage === inPage));
