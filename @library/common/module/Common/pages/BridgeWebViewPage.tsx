import {fetchCaller} from '@library/common/http';
import {AUTH_GET_TOKEN} from '@library/common/http/paths';
import {isMakerUrl} from '@library/common/security/makerUrl';
import {Container} from '@library/components';
import {BridgeWebView} from '@library/components/Webview';
import {useRouteParams} from '@library/core/navigation';
import {CookieManager} from '@platform/cookies';
import {useEffect, useState} from 'react';
import {useLeave} from './useLeave';
import {type LoadState, PageFailed, WebPageGate} from './WebPageGate';

const COOKIE = 'login_token';

/** Gives the maker's page a fresh sign-in of its own. */
async function signPageIn(url: string) {
  if (!isMakerUrl(url)) return;
  await CookieManager.clearByName(url, COOKIE);
  const {token} = await fetchCaller.get<{token?: unknown}>(AUTH_GET_TOKEN);
  if (typeof token !== 'string' || !token) throw new Error('There is no sign-in for web pages');
  await CookieManager.set(url, {name: COOKIE, value: token});
}

export function BridgeWebViewPage() {
  const [{url}] = useState(useRouteParams<'ostrel_app', 'OstrelBridgeWebViewPage'>());
  const leave = useLeave();
  const [state, setState] = useState<LoadState>(url ? 'loading' : 'fail');

  useEffect(() => {
    if (!url) return;
    signPageIn(url).then(
      () => setState('success'),
      () => setState('fail'),
    );
  }, [url]);

  const fail = () => setState('fail');
  return (
    <WebPageGate state={state}>
      <Container useSafeHeader={false}>
        <BridgeWebView
          source={{uri: url}}
          sharedCookiesEnabled
          mixedContentMode="always"
          onError={fail}
          onHttpError={fail}
          renderError={() => <PageFailed />}
          onRequestClose={leave}
        />
      </Container>
    </WebPageGate>
  );
}
