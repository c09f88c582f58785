import {Container} from '@library/components';
import {useOnceInFront, usePageNavigation} from '@library/core/navigation';
import {LoadState} from '@library/shared/ui';
import {usePageEvents} from '../../events';
import {ReportPage} from './ReportPage';
import {useReportStart} from './useReportStart';

/** Reports a new customer, or changes of an existing one. */
export function CustomerAdd() {
  const collectFuncOperate = usePageEvents();
  const {state, retry, beginAnew} = useReportStart(collectFuncOperate);
  const {navigateNext} = usePageNavigation<'crm'>();
  // It belongs to this page, not to the form, because a saved report replaces the form with an empty one.
  const onceInFront = useOnceInFront();
  if (state.phase === 'ready') {
    const {start} = state;
    return (
      <ReportPage
        key={start.run}
        start={start}
        collectFuncOperate={collectFuncOperate}
        onEnded={isSaved => {
          onceInFront(() => navigateNext({routeName: 'CustomerAddResult', params: {onSaved: beginAnew}}));
          if (isSaved) beginAnew();
        }}
      />
    );
  }
  return (
    <Container title="报备客户">
      <LoadState
        isLoading={state.phase === 'loading'}
        loadingText="加载中..."
        hasFailed={state.phase === 'failed'}
        failedText={state.phase === 'failed' ? state.text : undefined}
        onRetry={() => void retry()}
      />
    </Container>
  );
}
