import {Container} from '@library/components';
import {useRouteParams} from '@library/core/navigation';
import {WebView} from '@platform/WebView';

export function OstrelWebViewPage() {
  const {url, title = ''} = useRouteParams<'ostrel_app', 'OstrelWebViewPage'>();
  return (
    <Container title={title}>
      <WebView uri={url} title={title} />
    </Container>
  );
}
