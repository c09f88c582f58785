import {Container} from '@library/components';
import {WebView} from '@library/components/Webview';
import {useWebHeader} from '@library/components/Webview/useWebHeader';
import {useRouteParams} from '@library/core/navigation';
import {PageFailed} from './WebPageGate';

/** A web page that gets neither the session nor the app's bridge. */
export function WebViewPage() {
  const {url, title = '', fullscreen} = useRouteParams<'ostrel_app', 'OstrelWebViewPage'>();
  // From a link, `fullscreen` is a text.
  const hasHeader = !fullscreen || ['false', '0'].includes(String(fullscreen));
  const [header, followPage] = useWebHeader({url, title, useBackHeader: hasHeader, useSafeHeader: hasHeader});
  // A link or a menu entry may have no `url`.
  if (!url) return <PageFailed />;
  return (
    <Container {...header}>
      <WebView source={{uri: url}} namesHost={false} onLoadStart={followPage} />
    </Container>
  );
}
