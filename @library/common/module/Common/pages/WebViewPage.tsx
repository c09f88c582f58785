import {Container} from '@library/components';
import {WebView} from '@library/components/Webview';
import {useRouteParams} from '@library/core/navigation';
import {PageFailed} from './WebPageGate';

/** A web page without the session and without the app's bridge. */
export function WebViewPage() {
  const {url, title = '', fullscreen} = useRouteParams<'ostrel_app', 'OstrelWebViewPage'>();
  // A link or a menu may name none.
  if (!url) return <PageFailed />;
  return (
    <Container title={title} useBackHeader={!fullscreen} useSafeHeader={!fullscreen}>
      <WebView source={{uri: url}} />
    </Container>
  );
}
