import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {usePageNavigation} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {rememberUser} from '@library/core/userReset';
import {type Requested, useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {ScrollView} from 'react-native';
import {Placeholder, Toast} from 'vantel';
import {useCommonContext} from '../../app/CommonContext';
import {AUTH_CODE} from '../../app/user';
import {useVisitChanges, visitGateway} from '../../visits/api';
import type {VisitRecord} from '../../visits/model';
import {begunVisits} from '../../visits/recorded';
import {visitsOf} from '../../visits/wire';
import {Footer} from './Footer';
import {VisitGroup} from './VisitGroup';

type Visits = readonly VisitRecord[];
type Open = {planned?: Visits; begun?: Visits};

/** The lists load independently: one that fails is missing. */
async function openVisits(): Promise<Open> {
  const quiet = {quiet: true};
  const isSameUser = rememberUser();
  const [first, begun] = await Promise.all([
    call(visitGateway.getWaitVisitList, {}, quiet).catch(() => undefined),
    begunVisits().catch(() => undefined),
  ]);
  const planned = visitsOf(first?.items);
  const failed = [!planned && '待签到', !begun && '待签退'].filter(Boolean);
  if (failed.length > 0 && isSameUser()) Toast.error(`${failed.length > 1 ? '拜访' : failed[0]}列表加载失败`);
  return {...(planned && {planned}), ...(begun && {begun})};
}

/** The visits that the user still has to begin or to end. */
export function CheckManage() {
  const {navigateNext} = usePageNavigation<'ka'>();
  const {authCodesMap} = useCommonContext();
  const {data, state}: Requested<Open> = useRequest<Open>({
    // A list that can't be loaded now stays as it was.
    request: async (): Promise<Open> => ({...data, ...(await openVisits())}),
    defaultData: {},
    trigger: [useToday()],
    refresh: useVisitChanges(),
  });
  const {planned, begun} = data;

  const icons = [
    {
      iconType: 'export' as const,
      text: '导出',
      handler: () => navigateNext({routeName: 'ReportExport', params: {exportType: 4}}),
    },
    ...(authCodesMap[AUTH_CODE.CAN_VIEW_VISIT_TEAM_RECORD]
      ? [
          {
            iconType: 'rate' as const,
            text: '拜访统计',
            handler: () => navigateNext({routeName: 'CheckInList'}),
          },
        ]
      : []),
  ];
  return (
    <Container
      useHeader
      headerProps={{
        title: '拜访',
        leftNode: [{iconType: 'left', handler: () => appEventBus.appNavigateBack()}],
        rightNode: icons,
      }}
    >
      <ScrollView contentContainerStyle={{flexGrow: 1}}>
        <LoadState
          {...state}
          hasFailed={!planned?.length && !begun?.length && !(planned && begun)}
          failedText="拜访列表加载失败"
        >
          {planned?.length === 0 && begun?.length === 0 && <Placeholder title="今天还没有拜访任务哦～" />}
          <VisitGroup
            label="待签退"
            visits={begun}
            onRetry={state.onRetry}
            onPress={({id}) => navigateNext({routeName: 'CheckOut', params: {id}})}
          />
          <VisitGroup
            label="待签到"
            visits={planned}
            onRetry={state.onRetry}
            onPress={visitInfo => navigateNext({routeName: 'CheckIn', params: {visitInfo}})}
          />
        </LoadState>
      </ScrollView>
      <Footer
        onHistory={() => navigateNext({routeName: 'VisitHistory'})}
        onNew={() => navigateNext({routeName: 'CheckIn'})}
      />
    </Container>
  );
}
