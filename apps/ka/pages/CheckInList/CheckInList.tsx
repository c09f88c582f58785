import {Container} from '@library/components';
import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {type PageAnswer, type PageRequest, usePagedRows} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {useState} from 'react';
import {RefreshList} from 'vantel';
import {visitGateway, type SignInCount, type TeamMember} from '../../visits/api';
import {DayTitle} from './DayTitle';
import {DepartmentFilter} from './DepartmentFilter';
import {TeamMemberRow} from './TeamMemberRow';
import {VisitStatisticsHeader} from './VisitStatisticsHeader';

type TeamPage = PageAnswer<TeamMember> & {count?: SignInCount | null};

const quiet = {quiet: true};
const Nothing = () => null;

/** The visits of a team on a day. */
export function CheckInList() {
  const {navigateNext} = usePageNavigation<'ka'>();
  const today = useToday();
  const [day = today, setDay] = useState<Date>();
  const [departmentId, setDepartmentId] = useState<Id>();
  const date = writeDate(day);
  const scope = {date, ...(departmentId !== undefined && {dept_id: departmentId})};
  const team = usePagedRows<TeamMember, TeamPage>({
    async request({page, limit, previous}: PageRequest<TeamMember, TeamPage>) {
      const [people, count] = await Promise.all([
        call(visitGateway.getCheckInRecord, {...scope, page, page_size: limit}, quiet),
        page > 1 ? previous?.count : call(visitGateway.getCheckInCount, scope, quiet),
      ]);
      return {items: people?.items, total: people?.total_count, count};
    },
    trigger: [date, departmentId],
  });
  const {count} = team.answer ?? {};
  const showMissing = () =>
    navigateNext({
      routeName: 'NotCheckInList',
      params: {
        selectedDate: date,
        employeeInfo: departmentId === undefined ? [] : (count?.sales_ids ?? []),
      },
    });
  return (
    <Container headerProps={{title: <DayTitle day={day} onChange={setDay} />}} useBackHeader>
      <DepartmentFilter value={departmentId} onChange={setDepartmentId} />
      <RefreshList<TeamMember>
        paging={team.paging}
        Separator={Nothing}
        keyExtractor={({sales_id}) => String(sales_id)}
        renderHeader={() =>
          count && (
            <VisitStatisticsHeader
              data={{
                signInIds: count.sign_in_ids ?? [],
                signInNum: count.sign_in_num ?? 0,
                totalNum: count.total_num ?? 0,
              }}
              gotoNotCheckDetail={showMissing}
            />
          )
        }
        renderItem={({sales_id, sales_name, count: visits = 0}) => (
          <TeamMemberRow
            id={sales_id}
            name={sales_name}
            visits={visits}
            onPress={() => navigateNext({routeName: 'CheckDetail', params: {sales_id, sales_name, date}})}
          />
        )}
      />
    </Container>
  );
}
