import {Container} from '@library/components';
import {useToday} from '@library/core/today';
import {writeDate} from '@library/shared/dates';
import {LoadState} from '@library/shared/ui';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {Portal, Switch, Text, type Theme, useTheme, View} from 'vantel';
import {addDays} from 'vantel/inner';
import {useCommonContext} from '../../app/CommonContext';
import {CLOSED_HEIGHT, DailyReportAgenda} from '../../daily/list/agenda/DailyReportAgenda';
import {CooperateTeamReportList} from '../../daily/list/CooperateTeamReportList';
import {useDailyReportContext} from '../../daily/list/DailyReportContext';
import {DailyReportListHeader} from '../../daily/list/DailyReportListHeader';
import {reportListEvents} from '../../daily/list/events';
import {
  DAILY_LIST_TABS_ENUM,
  DAILY_READ_STATUS,
  type ReportTab,
  TabsTitleConfig,
} from '../../daily/list/model';
import {MySendReportList} from '../../daily/list/MySendReportList';
import {MyTeamReportTab} from '../../daily/list/MyTeamReportTab';
import {NewReportButton} from '../../daily/list/NewReportButton';
import {ReportListTabs} from '../../daily/list/ReportListTabs';
import {LEVEL_FILTER_PORTAL} from '../../daily/list/team/DeptLevelFilter';
import {useUpdateEffect} from '../../hooks/effects';
import {useDailyReportLoopNewInfo} from '../../hooks/useDailyReportLoopNewInfo';
import {useUserType} from '../../hooks/useUserType';

const {MY_TEAM, COOPERATE_TEAM, MY_SEND} = DAILY_LIST_TABS_ENUM;
const {NO_NEED, UNREAD} = DAILY_READ_STATUS;

/** The distance by which the calendar has slid away over each list. It moves without drawing the page again. */
function useSlidingAgenda(tab: ReportTab) {
  const [offset] = useState(() => new Animated.Value(0));
  const offsets = useRef<Partial<Record<ReportTab, number>>>({});
  useEffect(() => offset.setValue(offsets.current[tab] ?? 0), [offset, tab]);
  const slide = (next: number) => {
    offsets.current[tab] = next;
    offset.setValue(next);
  };
  const inset = offset.interpolate({
    inputRange: [0, CLOSED_HEIGHT],
    outputRange: [CLOSED_HEIGHT, 0],
    extrapolate: 'clamp',
  });
  return {slide, inset, offset};
}

/** Daily reports of the user's team, of the teams that work with it, and his own. */
export function DailyReportList() {
  const looks = useTheme(pageLooks);
  const {userPhase, reloadUser} = useCommonContext();
  const {employeeId, isFrontLine} = useUserType();
  const {mySendListRefreshFlag} = useDailyReportContext();
  const yesterday = writeDate(addDays(useToday(), -1));
  const [reportDate = yesterday, setReportDate] = useState<string>();
  const [readStatus, setReadStatus] = useState<number>(NO_NEED);
  const [tab, setTab] = useState<ReportTab>(mySendListRefreshFlag ? MY_SEND : MY_TEAM);
  const {hasNewComment, cancelNewDataDot} = useDailyReportLoopNewInfo({reportDate});
  const {slide, inset, offset} = useSlidingAgenda(tab);
  useUpdateEffect(() => setTab(MY_SEND), [mySendListRefreshFlag]);

  const isKnown = employeeId !== undefined;
  const report = useEffectEvent((shown: ReportTab) => reportListEvents.collectTabsChange(shown, isFrontLine));
  useEffect(() => {
    if (isKnown) report(tab);
  }, [tab, isKnown]);

  const isMine = tab === MY_SEND;
  const isUnreadOnly = readStatus === UNREAD;
  const showUnreadOnly = (isOn: boolean) => setReadStatus(isOn ? UNREAD : NO_NEED);
  const team = {reportDate, readStatus, onScroll: slide};
  const lists = {
    [MY_TEAM]: <MyTeamReportTab {...team} isHidden={tab !== MY_TEAM} />,
    [COOPERATE_TEAM]: <CooperateTeamReportList {...team} />,
    [MY_SEND]: <MySendReportList reportDate={reportDate} />,
  };
  return (
    <Portal.Root name={LEVEL_FILTER_PORTAL}>
      <Container routeName="DailyReportList">
        <DailyReportListHeader hasNewComment={hasNewComment} cancelNewDataDot={cancelNewDataDot} />
        <View style={looks.tabs}>
          <ReportListTabs config={TabsTitleConfig} activeKey={tab} onChange={setTab} />
          {!isMine && (
            <View style={looks.unread}>
              <Switch accessibilityLabel="未读" size="md" value={isUnreadOnly} onChange={showUnreadOnly} />
              <Text style={looks.label} onPress={() => showUnreadOnly(!isUnreadOnly)}>
                未读
              </Text>
            </View>
          )}
        </View>
        {isKnown ? (
          <View style={looks.below}>
            {!isMine && (
              <DailyReportAgenda selected={reportDate} offset={offset} onDayPress={setReportDate} />
            )}
            <Animated.View style={[looks.area, {top: isMine ? 0 : inset}]}>
              {TabsTitleConfig.map(({key}) => (
                <View key={key} style={key === tab ? looks.fill : looks.hidden}>
                  {lists[key]}
                </View>
              ))}
            </Animated.View>
            <NewReportButton />
          </View>
        ) : (
          <LoadState
            isLoading={userPhase === 'loading'}
            hasFailed={userPhase !== 'loading'}
            failedText="获取数据失败"
            retryText="刷新"
            style={looks.fill}
            onRetry={reloadUser}
          />
        )}
      </Container>
    </Portal.Root>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    tabs: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    },
    unread: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    label: {paddingVertical: theme.padding_xs, color: theme.color_text_content, fontSize: theme.font_size_h6},
    fill: {flex: 1},
    /** Hides the calendar under the tabs as it slides away. */
    below: {flex: 1, overflow: 'hidden'},
    area: {position: 'absolute', left: 0, right: 0, bottom: 0},
    hidden: {display: 'none'},
  });
