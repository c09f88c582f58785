import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {CANTLE_CASE} from '../../analytics/caseEvents';
import {CaseList} from '../../cases/CaseList';
import {useCaseShare} from '../../cases/share/useCaseShare';
import {useListStar} from '../../cases/useListStar';
import {requestNativeCantleCaseList} from '../../store/cases';

/** The native cases that the search of another list finds, too. */
export function NativeCaseHubList() {
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const [{filterData = {}}] = useState(useRouteParams<'marketing_tools', 'NativeCaseHubList'>());
  const {onStar, chooser} = useListStar();
  const {shareCase, shareModal} = useCaseShare(CANTLE_CASE);
  return (
    <Container title="原生案例">
      <CaseList
        search={filterData}
        load={requestNativeCantleCaseList}
        onStar={onStar}
        onShare={shareCase}
        onOpen={({id}) =>
          navigateNext({
            routeName: 'NativeCaseHubItemDetail',
            key: 'NativeCaseHubItemDetail',
            params: {ugcCaseId: id},
          })
        }
      />
      {chooser}
      {shareModal}
    </Container>
  );
}
