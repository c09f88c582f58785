import {listOf} from '@library/shared/http';
import {EmployeeAvatar, openChat} from '@library/shared/people';
import {Loading} from '@library/shared/ui';
import {useMemo, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../../app/PlanningContext';
import {DAILY_REPORT_SEGMENT} from '../../text/reportSections';
import {DAILY_REPORT_MESSAGE_TYPE} from '../editor/messages';
import {RichEditor} from '../editor';
import {spliceFirstDept} from '../list/model';
import {convertSegmentRenderContent, readModules} from '../model/content';
import {DAILY_REPORT_CARD_LIST} from '../model/cardTypes';
import type {DailyReportCardItem, DailyReportRecord} from '../model/types';
import {reportDetailEvents} from './events';
import {ReceiverDrawer} from './ReceiverDrawer';
import {useOpenCard} from './useOpenCard';

const SUMMARY = DAILY_REPORT_SEGMENT()[0]?.label;
const hasFigures = (cards: readonly DailyReportCardItem[]) =>
  cards.some(({card_type}) => DAILY_REPORT_CARD_LIST.includes(card_type));

type ReportViewProps = {
  report: DailyReportRecord;
  openCommentInput: () => void;
  isCase?: boolean;
};

/** A report as its readers see it: who wrote it, for whom, and all its sections. */
export function ReportView({report, openCommentInput, isCase = false}: ReportViewProps) {
  const looks = useTheme(viewLooks);
  const {initLoading, planningEnums} = usePlanningContext();
  const openCard = useOpenCard();
  const detailData = useMemo(
    () =>
      readModules(report.modules)
        ?.filter(({cards}) => cards.length > 0)
        .map(({module_name, cards}) => ({
          module_name,
          tip: module_name === SUMMARY && hasFigures(cards) ? '数据截至填写时' : undefined,
          segments: convertSegmentRenderContent(cards, {planningEnums, isDisable: true}),
        })) ?? [],
    [report, planningEnums],
  );
  return (
    <View style={looks.report}>
      <Writer report={report} isCase={isCase} />
      {/* Its page is made once: names of stages and tags have to be known. */}
      {initLoading ? (
        <Loading style={looks.loading} />
      ) : (
        <RichEditor
          disabled
          detailData={detailData}
          editorStyle={{cssText: sectionStyle}}
          onMessage={({type, data}) => {
            if (type === DAILY_REPORT_MESSAGE_TYPE.CARD_CLICK) openCard(data);
          }}
        />
      )}
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        style={looks.comment}
        onPress={() => openCommentInput()}
      >
        <Icon name="message-circle" size={16} color={looks.faint.color} />
        <Text style={looks.faint}>评论</Text>
      </Pressable>
    </View>
  );
}

const sectionStyle = `
h2 {position: relative; margin: 28px 0 12px}
h2::after {
  position: absolute;
  bottom: -2px;
  left: 0;
  width: 32px;
  height: 4px;
  border-radius: 2px;
  background: linear-gradient(to right, #4c2ffb, transparent);
  content: '';
}`;

function Writer({report: {creator, receiverList}, isCase}: {report: DailyReportRecord; isCase: boolean}) {
  const looks = useTheme(viewLooks);
  const [isOpen, setOpen] = useState(false);
  if (!creator) return null;
  const receivers = listOf(receiverList);
  const chat = async () => {
    const isOpened = await openChat(creator.employeeId);
    reportDetailEvents.collection2TirrelCK(isOpened, isCase);
  };
  return (
    <View style={looks.writer}>
      <EmployeeAvatar employeeId={creator.employeeId} size={42} />
      <View style={looks.names}>
        <View style={looks.nameLine}>
          <Text numberOfLines={1} style={looks.name}>
            {creator.employeeName}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="打开Tirrel会话"
            hitSlop={10}
            style={looks.badge}
            onPress={() => void chat()}
          >
            <Icon name="message" size={10} color={looks.badgeIcon.color} />
          </Pressable>
        </View>
        <Text numberOfLines={1} ellipsizeMode="middle" style={looks.faint}>
          {spliceFirstDept(creator.departmentName)}
        </Text>
      </View>
      {receivers.length > 0 && (
        <Pressable
          accessibilityRole="button"
          hitSlop={10}
          style={looks.receivers}
          onPress={() => setOpen(true)}
        >
          <Text style={looks.faint}>收件人</Text>
          <View style={looks.count}>
            <Text style={looks.countText}>{receivers.length}</Text>
          </View>
        </Pressable>
      )}
      <ReceiverDrawer visible={isOpen} receiverList={receivers} onMarkPress={() => setOpen(false)} />
    </View>
  );
}

const viewLooks = (theme: Theme) =>
  StyleSheet.create({
    report: {
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    loading: {minHeight: 100},
    comment: {
      flexDirection: 'row',
      alignSelf: 'flex-end',
      alignItems: 'center',
      gap: theme.padding_xs,
      marginTop: theme.padding_md,
    },
    faint: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
    writer: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      marginBottom: theme.padding_lg,
    },
    names: {flex: 1},
    nameLine: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    name: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h5,
      fontWeight: theme.font_weight_medium,
    },
    badge: {
      width: 18,
      height: 18,
      borderRadius: 9,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.primary_1,
    },
    badgeIcon: {color: theme.color_brand_primary},
    receivers: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    count: {
      minWidth: 20,
      height: 20,
      paddingHorizontal: 4,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.primary_1,
    },
    countText: {color: theme.color_brand_primary, fontSize: theme.font_size_h8},
  });
