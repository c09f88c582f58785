import {Container} from '@library/components';
import {LoadingWebView} from '../../components/LoadingWebView';
import {settings} from '../../settings';

/** The company's own site, as customers see it. */
export const VeltraneWebView = () => (
  <Container title="Veltrane官网" style={{backgroundColor: '#F4F6F9'}}>
    <LoadingWebView scrollEnabled source={{uri: settings.officialSite}} />
  </Container>
);
