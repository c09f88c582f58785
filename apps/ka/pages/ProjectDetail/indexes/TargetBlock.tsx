import {writeDate} from '@library/shared/dates';
import {signColor} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../../../app/PlanningContext';
import {renderIndexData, renderPercent} from '../../../projects/model/indexValue';
import type {ProjectTargetTracking} from '../../../projects/record';

const ALL = 100;
const inPercent = (value: unknown) => Math.min(ALL, Math.max(0, Number(value) || 0));

/** The target is judged only when its time is over. */
function progressState(timeProgress: number, progress: number) {
  if (timeProgress < ALL) return {text: renderPercent(progress)};
  return progress === ALL ? {text: '已达标', color: signColor(1)} : {text: '未达标', color: signColor(-1)};
}

/** The target of a salon for some days, and how far it has been reached. */
export function TargetBlock({target}: {target: ProjectTargetTracking}) {
  const looks = useTheme(blockLooks);
  const {indexConfigMap} = usePlanningContext();
  const {targetStartDate, targetEndDate, indexTargetVoList} = target;
  const timeProgress = inPercent(target.timeProgress);
  const days = [targetStartDate, targetEndDate].map(day => writeDate(day, 'MM-DD')).join('~');

  const nameOf = (indexKey: string, subIndexType: number | undefined) => {
    const {name = '', cardSubIndexConfig} = indexConfigMap[indexKey] ?? {};
    const part = cardSubIndexConfig?.find(one => one.subIndexType === subIndexType);
    return `${name}-${part?.subIndexName ?? ''}`;
  };
  return (
    <View style={looks.block}>
      <View style={looks.header}>
        <Icon name="rate" size={16} color={looks.icon.color} />
        <Text style={looks.title}>项目目标追踪</Text>
        <Icon name="history" size={14} color={looks.faint.color} />
        <Text style={looks.faint}>{renderPercent(timeProgress)}</Text>
        <Icon name="time" size={14} color={looks.faint.color} />
        <Text style={looks.faint}>{days}</Text>
      </View>
      {(indexTargetVoList ?? []).map((entry, at) => {
        const {indexKey, subIndexType, indexData, progress, targetFormatType} = entry;
        const state = progressState(timeProgress, inPercent(progress));
        return (
          <View key={at} style={looks.row}>
            <View style={looks.side}>
              <Text style={looks.faint} numberOfLines={1} ellipsizeMode="head">
                {nameOf(indexKey, subIndexType)}
              </Text>
              <Text style={looks.value}>{renderIndexData(indexData, targetFormatType)}</Text>
            </View>
            <View style={looks.side}>
              <Text style={looks.faint}>
                目标值 <Text style={looks.text}>{renderIndexData(entry.target, targetFormatType)}</Text>
              </Text>
              <Text style={looks.faint}>
                目标进度{' '}
                <Text style={[looks.text, state.color !== undefined && {color: state.color}]}>
                  {state.text}
                </Text>
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const blockLooks = (theme: Theme) => {
  const small = {fontSize: theme.font_size_subContent, lineHeight: theme.line_height_subContent};
  return StyleSheet.create({
    block: {
      gap: 8,
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    header: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      fontWeight: theme.font_weight_medium,
    },
    icon: {color: theme.color_brand_primary},
    row: {
      flexDirection: 'row',
      gap: 12,
      padding: theme.padding_sm,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_base,
    },
    side: {flex: 1, justifyContent: 'space-between', gap: 4},
    faint: {...small, color: theme.color_text_placeholder},
    text: {...small, color: theme.color_text_title},
    value: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      fontWeight: '600',
    },
  });
};
