import {Container, WebView} from '@library/components';
import {useRouteParams} from '@library/core/navigation';

export function OstrelWebViewPage() {
  const {url, title = ''} = useRouteParams<'ostrel_app', 'OstrelWebViewPage'>();
  return (
    <Container title={title}>
      <WebView source={{uri: url}} />
    </Container>
  );
}
