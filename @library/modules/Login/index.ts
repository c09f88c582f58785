import {loadCiphers} from '@library/common/http/cipher';
import {lazyPage, screenWithoutGesture} from '@library/core/navigation';
import {Forbidden, type ForbiddenPageParams} from './pages/Forbidden';
import {LoginHome} from './pages/LoginHome';
import type {OnPassportError} from './pages/PassportHome';
import ssoLogin from './sagas/ssoLogin';
import tirrelLogin from './sagas/tirrelLogin';
import {reducer} from './store/loginHome';

declare global {
  interface HostRoutes {
    LoginHome: void;
    SSOLogin: void;
    ServiceTerms: void;
    PolicyTerms: void;
    RegisterHelp: void;
    OTPVerify: void;
    SetPassword: void;
    Forbidden: ForbiddenPageParams | void;
    SMSVerify: {mode: 'SSO' | 'PHONE'; phone?: string};
    PassportHome: void;
    PassportSMSVerify: {phone: string; onError: OnPassportError};
  }
}

const terms = () => import('./pages/terms');
const placeholders = () => import('./pages/placeholders');

export const LoginRoute = {
  LoginHome: screenWithoutGesture(LoginHome),
  SSOLogin: lazyPage(async () => (await import('./pages/SSOLogin')).SSOLogin),
  ServiceTerms: lazyPage(async () => (await terms()).ServiceTerms),
  PolicyTerms: lazyPage(async () => (await terms()).PolicyTerms),
  RegisterHelp: lazyPage(async () => (await placeholders()).RegisterHelp),
  OTPVerify: lazyPage(async () => (await placeholders()).OTPVerify),
  SetPassword: lazyPage(async () => (await placeholders()).SetPassword),
  Forbidden: screenWithoutGesture(Forbidden),
  SMSVerify: lazyPage(async () => (await import('./pages/SMSVerify')).SMSVerify),
  PassportHome: screenWithoutGesture(
    lazyPage(async () => {
      const [{PassportHome}] = await Promise.all([import('./pages/PassportHome'), loadCiphers()]);
      return PassportHome;
    }),
  ),
  PassportSMSVerify: screenWithoutGesture(
    lazyPage(async () => (await import('./pages/PassportSMSVerify')).PassportSMSVerify),
  ),
};

export const LoginReducers = {LoginHome: reducer};
export const LoginSagas = [tirrelLogin, ssoLogin];
