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

export type EmbedRegistration = {
  /** The lending app. */
  appAuthCode: string;
  componentCode: string;
  // Each borrowing page says what it hands to the components of its place.
  component: ComponentType<any>;
};

type Registered = EmbedRegistration & {inPage: string};

const registered: Registered[] = [];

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
  if (!known) registered.push({...registration, inPage});
}

export const registrationsOf = (appKey: string, inPage?: string): EmbedRegistration[] =>
  registered.filter(one => one.appAuthCode === appKey && (inPage === undefined || one.inPage === inPage));
