import {collectLoginApp} from '@library/common/analytics';
import {fetchCaller, getSSOError, nativeFetch} from '@library/common/http';
import {KQ_GET_LOGIN_URI_PATH, SSO_HOST, SSO_LOGIN_PATH} from '@library/common/http/paths';
import {appLogin, ssoLogout, userInstance} from '@library/common/session';
import {getCurrentRouteName, navActions, type NavState} from '@library/core/navigation';
import {type Action, call, put, sagaMirror, select} from '@library/core/store';
import {CookieManager} from '@platform/storage/cookies';
import {Toast} from 'vantel';
import {beginSession} from '../services/beginSession';
import {describeAnswer, takeLastStep, textOf} from '../services/sessionToken';
import {beginWayIn} from '../services/waysIn';
import {actionTypes} from '../store/loginSso';

export type Credentials = {username: string; password: string};
/** The phone that gets the code, partly covered. */
export type CodePhone = {phone?: string};

const logIn = (credentials: Credentials, givenUp: AbortSignal) => {
  const headers = {'Content-Type': 'application/json'};
  return beginSession(SSO_LOGIN_PATH, {headers, body: JSON.stringify(credentials)}, givenUp);
};

const record = (return_status: 'success' | 'failure') => collectLoginApp({login_type: 'sso', return_status});

function fail(text: string) {
  Toast.error(text);
  record('failure');
}

export default sagaMirror({
  *[actionTypes.ssoLogin]({payload: {username, password}}: Action<Credentials>) {
    const isOvertaken = beginWayIn();
    const attempt = new AbortController();
    const loading = Toast.loading({duration: 0});
    try {
      yield* call(ssoLogout);
      const {data} = yield* call(logIn, {username, password}, attempt.signal);
      const pageInFront = yield* select(({nav}: {nav: NavState}) => getCurrentRouteName(nav));
      // If the user has left the page, he is signing in in another way.
      if (pageInFront !== 'SSOLogin') return;
      const codePhone: CodePhone | undefined = data?.[0];
      const params = {mode: 'SSO', phone: codePhone?.phone};
      yield* put(navActions.navigate({routeName: 'SMSVerify', params}));
    } catch (error) {
      if (!isOvertaken()) fail(yield* call(getSSOError, error));
    } finally {
      Toast.remove(loading);
      attempt.abort();
    }
  },

  *[actionTypes.verify]() {
    const isOvertaken = beginWayIn();
    try {
      const askForPath = () => fetchCaller.get<unknown>(KQ_GET_LOGIN_URI_PATH);
      const path = textOf(yield* call(() => takeLastStep(askForPath)));
      const answer = yield* call(() => takeLastStep(() => nativeFetch(SSO_HOST + path)));
      if (isOvertaken()) return;
      const token = textOf(answer.data);
      if (answer.code !== 0 || !token) return fail(describeAnswer(answer));
      yield* call(CookieManager.clearAll);
      yield* call(appLogin, token);
      const pageInFront = yield* select(({nav}: {nav: NavState}) => getCurrentRouteName(nav));
      // A code is valid only once: if the app couldn't be opened, he begins anew.
      if (!userInstance.isSignedIn() && pageInFront === 'SMSVerify')
        yield* put(navActions.navigateBack({routeName: 'LoginHome'}));
      record('success');
    } catch (error) {
      if (!isOvertaken()) fail(yield* call(getSSOError, error));
    }
  },
});
