import {useRouteParams} from '@library/core/navigation';
import {AnalysisPage} from '../../components/webPage/AnalysisPage';

/** Whatever address an analysis page hands over. It isn't told who reads it. */
export function CommonPage() {
  const {url, title} = useRouteParams<'ka', 'CommonPage'>();
  return <AnalysisPage title={title ?? ''} uri={url ?? ''} isForeign header="always" />;
}
