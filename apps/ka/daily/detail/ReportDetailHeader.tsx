import {PopupMenu} from '@library/components';
import type {Id} from '@library/core/id';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {type RefObject, useEffect, useEffectEvent, useRef, useState} from 'react';
import {BackHandler, Pressable, type ScrollView, StyleSheet} from 'react-native';
import {Dialog, Header, Icon, type IconName, Text, type Theme, Toast, useTheme} from 'vantel';
import {orNothing} from '../../api/orNothing';
import {useUserType} from '../../hooks/useUserType';
import {formatDateWithWeeks} from '../../text/days';
import {dailyGateway} from '../api';
import {dayChanged} from '../changes';
import {useDailyReportContext} from '../list/DailyReportContext';
import type {DailyReportRecord} from '../model/types';
import {reportDetailEvents} from './events';
import {useShowReportList} from './useShowReportList';

type ReportDetailHeaderProps = {
  reportDate?: string;
  reportDetail?: DailyReportRecord;
  reportCreatorId?: Id;
  /** The report was written by way of a message: the way back leads to the list. */
  isFromTirrel?: boolean;
  /** The report is new: the list of the user's own doesn't have it yet. */
  isNeedRefreshMySend?: boolean;
  scrollViewRef: RefObject<ScrollView | null>;
};

const DELETED_TOAST = 1000;

/** Has the user's own reports loaded again, once, whatever road leads away from the page. */
function useRefreshOnLeave(isNeeded: boolean) {
  const {updateMySendListRefreshFlag} = useDailyReportContext();
  const isWaiting = useRef(isNeeded);
  const refreshNow = () => {
    isWaiting.current = false;
    updateMySendListRefreshFlag();
  };
  const leave = useEffectEvent(() => {
    if (isWaiting.current) refreshNow();
  });
  useEffect(() => () => leave(), []);
  return refreshNow;
}

/** The report's day, and what its writer can do with it. */
export function ReportDetailHeader({
  reportDate,
  reportDetail,
  reportCreatorId,
  isFromTirrel = false,
  isNeedRefreshMySend = false,
  scrollViewRef,
}: ReportDetailHeaderProps) {
  const looks = useTheme(headerLooks);
  const {employeeId} = useUserType();
  const {navigatePrev, navigateReplace} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const showReportList = useShowReportList();
  const refreshMySendList = useRefreshOnLeave(isNeedRefreshMySend);
  const [isMenuOpen, setMenuOpen] = useState(false);

  const goBack = () => {
    if (isFromTirrel) showReportList();
    else if (isInFront()) navigatePrev();
  };
  const takeBackKey = useEffectEvent(() => {
    if (!isInFront()) return false;
    goBack();
    return true;
  });
  useEffect(() => {
    if (!isFromTirrel) return;
    const listening = BackHandler.addEventListener('hardwareBackPress', () => takeBackKey());
    return () => listening.remove();
  }, [isFromTirrel]);

  const write = () => {
    if (!isInFront()) return;
    reportDetailEvents.collectEditReport();
    navigateReplace({routeName: 'DailyReportCreate', params: {selectedDate: reportDate}});
  };

  const [remove] = useOneAtATime(async (reportId: Id) => {
    const isDeleted = await orNothing(call(dailyGateway.deleteDailyReport, {report_id: reportId}));
    // Also after a failure: only the answer may have been lost.
    if (reportDate) dayChanged(writeDate(reportDate));
    if (!isDeleted) return;
    reportDetailEvents.collectDeleteReport();
    refreshMySendList();
    Toast.success({
      content: '删除成功',
      duration: DELETED_TOAST,
      afterClose: () => isInFront() && navigatePrev(-1),
    });
  });
  const {reportId} = reportDetail ?? {};
  const askToRemove = () =>
    reportId &&
    Dialog.confirm({
      title: '请确认',
      content: `确认删除${reportDate ? writeDate(reportDate, 'MM月DD日') : ''}的日报`,
      onOk: () => void remove(reportId),
    });

  const isAuthor =
    employeeId !== undefined &&
    reportCreatorId !== undefined &&
    String(employeeId) === String(reportCreatorId);
  const action = (name: IconName, label: string, press: () => void) => ({
    node: (
      <Pressable accessibilityRole="button" accessibilityLabel={label} hitSlop={10} onPress={press}>
        <Icon name={name} size={20} color={looks.title.color} />
      </Pressable>
    ),
  });
  const actions = [
    reportDetail ? action('edit-pan', '编辑日报', write) : action('plus', '新建日报', write),
    ...(reportId ? [action('more', '更多', () => setMenuOpen(true))] : []),
  ];
  return (
    <>
      <Header
        title={
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={looks.title}
            onPress={() => scrollViewRef.current?.scrollTo({y: 0})}
          >
            {reportDate ? formatDateWithWeeks(reportDate) : ''}
          </Text>
        }
        leftNode={[{iconType: 'left', handler: goBack}]}
        rightNode={isAuthor ? actions : []}
      />
      <PopupMenu
        isOpen={isMenuOpen}
        items={[{text: '删除此日报', icon: {name: 'trash', color: looks.removal.color}}]}
        onClose={() => setMenuOpen(false)}
        onChosen={askToRemove}
      />
    </>
  );
}

const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
    },
    removal: {color: theme.color_brand_danger},
  });
