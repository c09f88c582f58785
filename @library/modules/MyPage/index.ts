import {animationDisabledScreen, lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    MyPage: void;
    AboutApp: void;
    UserAgreement: void;
    PrivacyPolicy: void;
    Setting: void;
    MessageSubscribeSettings: void;
  }
}

const terms = () => import('../Login/pages/terms');

export const UserHomeRoute = {
  MyPage: animationDisabledScreen(lazyPage(async () => (await import('./home/MyPage')).MyPage)),
  AboutApp: lazyPage(async () => (await import('./settings/AboutApp')).AboutApp),
  UserAgreement: lazyPage(async () => (await terms()).PolicyTerms),
  PrivacyPolicy: lazyPage(async () => (await terms()).ServiceTerms),
  Setting: lazyPage(async () => (await import('./settings/Setting')).Setting),
  MessageSubscribeSettings: lazyPage(
    async () => (await import('./settings/MessageSubscribeSettings')).MessageSubscribeSettings,
  ),
};
