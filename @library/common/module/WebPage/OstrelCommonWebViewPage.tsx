import {Container} from '@library/components';
import {BridgeWebView} from '@library/components/Webview';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useState} from 'react';

/** A web page with the app's bridge, under its own title. */
export function OstrelCommonWebViewPage() {
  const {url, title, useBackHeader = true} = useRouteParams<'ostrel_app', 'OstrelCommonWebViewPage'>();
  const {navigatePrev} = usePageNavigation<'ostrel_app'>();
  const [pageTitle, setPageTitle] = useState('');
  const page = (
    <BridgeWebView
      source={{uri: url}}
      onNavigationStateChange={state => setPageTitle(state.title)}
      onRequestClose={() => navigatePrev(-1)}
    />
  );
  return useBackHeader ? <Container title={title || pageTitle}>{page}</Container> : page;
}
