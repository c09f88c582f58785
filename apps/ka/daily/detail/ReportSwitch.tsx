import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {dailyReportApi} from '../api';
import type {ReportListQuery} from '../list/model';
import type {SwitchNeighbour} from './model';

/** Neighbouring reports come from a list that the page holds (static), or from the back end (dynamic). */
export const SWITCH_MODE = {STATIC: 'static', DYNAMIC: 'dynamic'} as const;

type ReportSwitchProps = {
  mode?: (typeof SWITCH_MODE)[keyof typeof SWITCH_MODE];
  /** Dynamic: the list, and the report's place in it. */
  pageSwitchParams?: ReportListQuery;
  switchCursor?: Id;
  /** Static: the list itself. */
  switchList?: readonly SwitchNeighbour[];
  currReportId?: Id | null;
  /** Another report is loading. */
  isSwitching?: boolean;
  onSwitch: (reportId: Id) => void;
};

type Neighbours = {readonly prev?: SwitchNeighbour | null; readonly next?: SwitchNeighbour | null};

const nobody: Neighbours = {};

function besides(list: readonly SwitchNeighbour[], reportId: Id): Neighbours {
  const at = list.findIndex(one => String(one.reportId) === String(reportId));
  return at < 0 ? nobody : {prev: list[at - 1], next: list[at + 1]};
}

/** Leads to the reports before and after this one. */
export function ReportSwitch({
  mode = SWITCH_MODE.DYNAMIC,
  pageSwitchParams,
  switchCursor,
  switchList = [],
  currReportId,
  isSwitching = false,
  onSwitch,
}: ReportSwitchProps) {
  const looks = useTheme(switchLooks);
  const isDynamic = mode === SWITCH_MODE.DYNAMIC;
  const isAsked = isDynamic && !!switchCursor;
  const {data, isLoading, error, reload} = useRequest<Neighbours>({
    request: () => call(dailyReportApi.getSwitchReport, {...pageSwitchParams, cursor: switchCursor}),
    defaultData: nobody,
    trigger: [mode, switchCursor],
    skip: !isAsked,
  });
  const {prev, next} = isDynamic || !currReportId ? data : besides(switchList, currReportId);
  const hasFailed = isAsked && error !== undefined;
  const button = (neighbour: SwitchNeighbour | null | undefined, isNext: boolean) => {
    const {reportId, creatorName = ''} = neighbour ?? {};
    const missing = hasFailed ? '加载失败, 点击重试' : `无${isNext ? '下' : '上'}一篇日报`;
    const text = reportId ? `${creatorName}的日报` : isAsked && isLoading ? '加载中...' : missing;
    const color = reportId ? looks.text : looks.missing;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={text}
        disabled={(!reportId && !hasFailed) || isSwitching}
        style={[looks.button, isNext && looks.next]}
        onPress={() => (reportId ? onSwitch(reportId) : void reload())}
      >
        {!!reportId && <Icon name={isNext ? 'right' : 'left'} size={12} color={color.color} />}
        <Text numberOfLines={1} style={color}>
          {text}
        </Text>
      </Pressable>
    );
  };
  return (
    <View style={looks.bar}>
      {button(prev, false)}
      {button(next, true)}
    </View>
  );
}

/** The height that the page leaves free below its content. */
export const SWITCH_ROOM = 64;

const switchLooks = (theme: Theme) => {
  const text = {flexShrink: 1, fontSize: theme.font_size_h6, lineHeight: theme.line_height_h6};
  return StyleSheet.create({
    bar: {
      position: 'absolute',
      left: theme.padding_md,
      right: theme.padding_md,
      bottom: 12,
      flexDirection: 'row',
      gap: theme.padding_md,
      height: 40,
    },
    button: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_xs,
      paddingHorizontal: theme.padding_md,
      borderRadius: 20,
      backgroundColor: theme.color_bg_white,
      shadowColor: theme.black,
      shadowOpacity: 0.12,
      shadowRadius: 8,
    },
    next: {flexDirection: 'row-reverse'},
    text: {...text, color: theme.color_brand_primary},
    missing: {...text, color: theme.color_text_placeholder},
  });
};
