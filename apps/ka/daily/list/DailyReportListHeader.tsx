import appEventBus from '@library/core/eventBus';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import {NEW_DATA_DOT_TYPE} from '../../hooks/useDailyReportLoopNewInfo';
import {DotBadge} from './DotBadge';
import {reportSearch} from './reportSearch';

type DailyReportListHeaderProps = {
  hasNewComment: boolean;
  cancelNewDataDot: (type: number) => Promise<void>;
};

const DAILY_REPORTS = 1;

/** The search, the notices and the export above the list. */
export function DailyReportListHeader({hasNewComment, cancelNewDataDot}: DailyReportListHeaderProps) {
  const looks = useTheme(headerLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const once = (open: () => void) => () => isInFront() && open();
  const icon = (name: IconName) => <Icon name={name} size={20} color={looks.icon.color} />;

  return (
    <View style={looks.bar}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="返回"
        hitSlop={12}
        onPress={once(() => appEventBus.appNavigateBack())}
      >
        {icon('left')}
      </Pressable>
      <Pressable
        accessibilityRole="button"
        style={looks.search}
        onPress={once(() => navigateNext({routeName: 'CommonSearch', params: reportSearch}))}
      >
        <Icon name="search" size={16} color={looks.hint.color} />
        <Text style={looks.hint}>搜索日报</Text>
      </Pressable>
      <DotBadge
        accessibilityLabel="日报消息"
        hitSlop={10}
        showBadge={hasNewComment}
        onPress={once(() => {
          void cancelNewDataDot(NEW_DATA_DOT_TYPE.COMMENT);
          navigateNext({routeName: 'DailyReportNoticeList'});
        })}
      >
        {icon('message-circle')}
      </DotBadge>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="导出"
        hitSlop={10}
        style={looks.export}
        onPress={once(() => navigateNext({routeName: 'ReportExport', params: {exportType: DAILY_REPORTS}}))}
      >
        {icon('export')}
      </Pressable>
    </View>
  );
}

const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 48,
      paddingHorizontal: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    },
    icon: {color: theme.color_text_title},
    search: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xs,
      height: 32,
      marginHorizontal: theme.padding_md,
      paddingHorizontal: theme.padding_md,
      borderRadius: 16,
      backgroundColor: theme.color_ground,
    },
    hint: {color: theme.color_text_placeholder, fontSize: theme.font_size_h5},
    export: {marginLeft: 20},
  });
