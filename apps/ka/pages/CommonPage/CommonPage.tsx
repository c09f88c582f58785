import {useRouteParams} from '@library/core/navigation';
import {AnalysisPage} from '../../components/webPage/AnalysisPage';

/** Shows any address that an analysis page hands over, without the user's session. */
export function CommonPage() {
  const {url, title} = useRouteParams<'ka', 'CommonPage'>();
  return <AnalysisPage title={title ?? ''} uri={url ?? ''} isForeign header="always" />;
}
