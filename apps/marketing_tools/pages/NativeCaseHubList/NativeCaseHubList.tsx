import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {CaseList} from '../../cases/CaseList';
import {useListStar} from '../../cases/useListStar';
import {requestNativeCantleCaseList} from '../../store/cases';

/** The native cases that the search of another list finds, too. */
export function NativeCaseHubList() {
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const [{filterData = {}}] = useState(useRouteParams<'marketing_tools', 'NativeCaseHubList'>());
  const {onStar, chooser} = useListStar();
  return (
    <Container title="原生案例">
      <CaseList
        search={filterData}
        load={requestNativeCantleCaseList}
        onStar={onStar}
        onOpen={({id}) =>
          navigateNext({
            routeName: 'NativeCaseHubItemDetail',
            key: 'NativeCaseHubItemDetail',
            params: {ugcCaseId: id},
          })
        }
      />
      {chooser}
    </Container>
  );
}
