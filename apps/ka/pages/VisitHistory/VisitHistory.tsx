import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {call} from '@library/shared/http';
import {Pressable} from 'react-native';
import {RefreshList} from 'vantel';
import {visitGateway} from '../../visits/api';
import type {VisitRecord} from '../../visits/model';
import {VisitRecordCard} from '../../visits/VisitRecordCard';
import {visitsOf} from '../../visits/wire';

async function visitsOfPage({page, limit}: {page: number; limit: number}) {
  const answer = await call(visitGateway.getCheckList, {
    page,
    page_size: limit,
    status_list: [2, 3, 4],
    order_by: [{key: 'create_time', order: 1}],
  });
  const visits = visitsOf(answer?.items);
  if (!visits) throw new Error('No list of visits');
  return {items: visits, total: answer?.total_count};
}

export function VisitHistory() {
  const {navigateNext} = usePageNavigation<'ka'>();
  const visits = usePagedRows<VisitRecord>({request: visitsOfPage, trigger: []});
  return (
    <Container title="拜访历史">
      <RefreshList
        paging={visits.paging}
        keyExtractor={({id}) => String(id)}
        renderItem={(visit, at, rows) => (
          <Pressable
            accessibilityRole="button"
            onPress={() => navigateNext({routeName: 'VisitRecordDetail', params: {id: visit.id}})}
          >
            <VisitRecordCard showDate showStatusTag data={visit} prevDate={rows[at - 1]?.create_time} />
          </Pressable>
        )}
      />
    </Container>
  );
}
