import type {HomeCardProps} from '@library/components/ConfigurableView';
import {useNav, useOpenPage, usePageInFront} from '@library/core/navigation';
import {useForeground} from '@library/shared/analytics';
import {useRequest} from '@library/shared/data';
import {collectHomeCard} from '@library/shared/localLife';
import {LoadState, StatusTag} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {EmployeeType, getNoticeSummary, kindOf, type NoticeSummary, timeText} from './notices';

const nothing: NoticeSummary = {};

function load(signal: AbortSignal) {
  collectHomeCard('预警卡片');
  return getNoticeSummary(signal);
}

/** The latest notices. They load again when the user returns from another page or app, and stay after a failure. */
function useNotices() {
  const nav = useNav();
  const {isInFront} = usePageInFront();
  const isInForeground = useForeground();
  return useRequest({
    request: load,
    defaultData: nothing,
    trigger: [],
    refresh: [nav, isInForeground],
    skip: !isInFront,
    rememberedAs: 'notices',
  });
}

/** The home page's card with the latest events of a salesperson's customers. */
export function CustomerWarningCard({style}: HomeCardProps) {
  const looks = useTheme(cardLooks);
  const openPage = useOpenPage('local_life_innovation');
  const {data, state} = useNotices();
  const {unReadCount, noticeCounts, employeeType} = data;
  if (!employeeType || employeeType === EmployeeType.BDM) return null;

  const openNotices = () => openPage({routeName: 'NoticeList', params: {data: {}}});
  const rows = noticeCounts ?? [];
  return (
    <View style={[looks.card, style]}>
      <Pressable accessibilityRole="button" style={looks.header} onPress={openNotices}>
        <Text accessibilityRole="header" style={looks.title}>
          客户预警
        </Text>
        {!!unReadCount && unReadCount > 0 && (
          <>
            <View style={looks.dot} />
            <Text style={looks.faint}>{`${unReadCount}条未读`}</Text>
          </>
        )}
        <Icon name="right" size={14} color={looks.faint.color} />
      </Pressable>
      <LoadState {...state}>
        {rows.map((notice, at) => {
          const kind = kindOf(notice);
          return (
            <Pressable key={at} accessibilityRole="button" style={looks.row} onPress={openNotices}>
              <StatusTag text={kind} style={looks.kind} />
              <Text numberOfLines={1} style={looks.text}>
                {`新增${notice.newCount ?? '--'}条${kind}预警，共${notice.stockCount ?? '--'}条`}
              </Text>
              <Text style={looks.faint}>{timeText(notice.time)}</Text>
            </Pressable>
          );
        })}
        {rows.length === 0 && <Text style={looks.empty}>暂无预警信息</Text>}
      </LoadState>
    </View>
  );
}

const cardLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    card: {borderRadius: 12, backgroundColor: theme.color_bg_white},
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      height: 50,
      paddingHorizontal: 12,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    title: {flex: 1, fontSize: 15, fontWeight: '500', color: theme.color_text_title},
    dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: theme.color_brand_danger},
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 48, paddingHorizontal: 12},
    kind: {alignSelf: 'center'},
    text: {flex: 1, fontSize: 13, color: theme.color_text_title},
    empty: {lineHeight: 52, textAlign: 'center', fontSize: 13, color: theme.color_text_placeholder},
  }),
  faint: {fontSize: 12, color: theme.color_text_placeholder},
});
