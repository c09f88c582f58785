import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {rememberUser} from '@library/core/userReset';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useEffect, useEffectEvent, useRef} from 'react';
import {ScrollView} from 'react-native';
import {Placeholder, Toast} from 'vantel';
import {useCommonContext} from '../../app/CommonContext';
import {AUTH_CODE} from '../../app/user';
import {visitGateway} from '../../visits/api';
import type {VisitRecord} from '../../visits/model';
import {begunVisits} from '../../visits/recorded';
import {visitsOf} from '../../visits/wire';
import {Footer} from './Footer';
import {VisitGroup} from './VisitGroup';

type Visits = readonly VisitRecord[];
type Open = {planned?: Visits; begun?: Visits};

/** Each list on its own: one that fails is missing. */
async function openVisits(): Promise<Open> {
  const quiet = {quiet: true};
  const isSameUser = rememberUser();
  const [first, begun] = await Promise.all([
    call(visitGateway.getWaitVisitList, {}, quiet).catch(() => undefined),
    begunVisits().catch(() => undefined),
  ]);
  const visits = {planned: visitsOf(first?.items), begun};
  const failed = [!visits.planned && '待签到', !visits.begun && '待签退'].filter(Boolean);
  if (failed.length > 0 && isSameUser()) Toast.error(`${failed.length > 1 ? '拜访' : failed[0]}列表加载失败`);
  return visits;
}

/** What the user still has to begin or to end. */
export function CheckManage() {
  const {navigateNext} = usePageNavigation<'ka'>();
  const {authCodesMap} = useCommonContext();
  const {data, reload, state} = useRequest<Open>({request: openVisits, defaultData: {}, trigger: []});
  const {planned, begun} = data;

  // What failed on a weak line may have been recorded: that shows when the user is back.
  const {isInFront, check} = usePageInFront();
  const isDoubtful = useRef(false);
  const loadDoubtful = useEffectEvent(() => {
    if (!isDoubtful.current) return;
    isDoubtful.current = false;
    void reload();
  });
  useEffect(() => {
    if (isInFront) loadDoubtful();
  }, [isInFront]);
  const told = {
    onSuccess() {
      isDoubtful.current = false;
      void reload();
    },
    onFailure() {
      if (check()) void reload();
      else isDoubtful.current = true;
    },
  };

  const forCheckIn = {...told, begunIds: begun?.map(({id}) => id)};

  const icons = [
    {
      iconType: 'export' as const,
      handler: () => navigateNext({routeName: 'ReportExport', params: {exportType: 4}}),
    },
    ...(authCodesMap[AUTH_CODE.CAN_VIEW_VISIT_TEAM_RECORD]
      ? [{iconType: 'rate' as const, handler: () => navigateNext({routeName: 'CheckInList'})}]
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
            onPress={({id}) => navigateNext({routeName: 'CheckOut', params: {id, ...told}})}
          />
          <VisitGroup
            label="待签到"
            visits={planned}
            onRetry={state.onRetry}
            onPress={visitInfo => navigateNext({routeName: 'CheckIn', params: {visitInfo, ...forCheckIn}})}
          />
        </LoadState>
      </ScrollView>
      <Footer
        onHistory={() => navigateNext({routeName: 'VisitHistory'})}
        onNew={() => navigateNext({routeName: 'CheckIn', params: forCheckIn})}
      />
    </Container>
  );
}
