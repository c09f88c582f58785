import {Container} from '@library/components';
import {WebView} from '@library/components/Webview';
import {useRouteParams} from '@library/core/navigation';

export function OstrelWebViewPage() {
  const {url, title = ''} = useRouteParams<'ostrel_app', 'OstrelWebViewPage'>();
  return (
    <Container title={title}>
      <WebView source={{uri: url}} />
    </Container>
  );
}
