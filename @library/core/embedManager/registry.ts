import {bundleInRun} from '@platform/bundleLoader';
import type {ComponentType} from 'react';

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
  /** Every place that shows lent components adds here what it hands to them, under its page's key. */
  interface LentProps {
    /** A page that takes it as it is. */
    MessagePage: object;
  }
}

/** The pages that show what micro-apps lend. */
export type LendingPage = Extract<keyof LentProps, string>;

export type EmbedRegistration = {
  /** The lending app. */
  appAuthCode: string;
  componentCode: string;
  // Each borrowing page says what it hands to the components of its place.
  component: ComponentType<any>;
};

type Registered = EmbedRegistration & {inPage: string; bundle: string};

let registered: readonly Registered[] = [];
/** The keys whose bundle has run for its components. */
export const loadedKeys = new Set<string>();
/** Back ends may name apps that only newer versions have. */
export const absentKeys = new Set<string>();
/** Whether all is there that an app can lend. What the host lends always is. */
export const isLoaded = (appKey: string) =>
  !appKey || appKey === 'ostrel_app' || loadedKeys.has(appKey) || absentKeys.has(appKey);

const listeners = new Set<() => void>();

export function noteLoaded(key: string) {
  loadedKeys.add(key);
  for (const listener of listeners) listener();
}

/** Called whenever a bundle has run for its components. */
export function onLoaded(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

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

/** Whether a bundle has registered something. What came while no bundle ran may be anybody's. */
export const isOf = (bundle: string | undefined, registrar = '') =>
  !bundle || !registrar || bundle === registrar;

/** A bundle is run under its app's key, or under one for a single page. */
const belongsTo = (key: string, bundle?: string) => (one: Registered) =>
  isOf(bundle, one.bundle) && (key === one.appAuthCode || key === `${one.appAuthCode}_${one.inPage}`);

export const lendsComponents = (key: string, bundle?: string) => registered.some(belongsTo(key, bundle));

export function forgetComponents(key: string, bundle?: string) {
  const isGone = belongsTo(key, bundle);
  registered = registered.filter(one => !isGone(one));
}

/** For tests, which share their modules: gives a function that forgets all that has been lent since. */
export function markComponents() {
  const before = registered;
  return () => {
    registered = before;
    loadedKeys.clear();
    absentKeys.clear();
  };
}

export const registrationsOf = (appKey: string, inPage?: string): EmbedRegistration[] =>
  registered.filter(one => one.appAuthCode === appKey && (inPage === undefined || one.inPage === inPage));
