import {OptionRow, SearchSheet} from '@library/shared/pickers';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {type MaterialActivity, materialApi} from '../api';
import {type DayRange, RangePicker} from './RangePicker';

export type RecordFilterValue = {activity?: MaterialActivity | undefined; dateRange: DayRange};

export const noFilter: RecordFilterValue = {dateRange: []};

/** The filter as fields of the request for records. */
export const filterFields = ({activity, dateRange: [start, end]}: RecordFilterValue) => ({
  ...(activity && {activityId: activity.activityId}),
  ...(start && end && {signStartTime: start, signEndTime: end}),
});

type RecordFilterProps = {value: RecordFilterValue; onChange: (value: RecordFilterValue) => void};

/** Narrows records to an activity and to some days. */
export function RecordFilter({value, onChange}: RecordFilterProps) {
  const looks = useTheme(filterLooks);
  const [open, setOpen] = useState<'activity' | 'days'>();
  const close = () => setOpen(undefined);
  const {activity, dateRange} = value;
  const trigger = (panel: 'activity' | 'days', text: string, isSet: boolean) => {
    const isLit = isSet || open === panel;
    return (
      <Pressable accessibilityRole="button" style={looks.trigger} onPress={() => setOpen(panel)}>
        <Text style={[looks.text, isLit && looks.lit]}>{text}</Text>
        <Icon
          name={open === panel ? 'up-filled' : 'down-filled'}
          size={12}
          color={isLit ? looks.lit.color : looks.arrow.color}
        />
      </Pressable>
    );
  };
  return (
    <View style={looks.bar}>
      {trigger('activity', '活动名称', !!activity)}
      {trigger('days', '历史入店时间', dateRange.length > 0)}
      <SearchSheet<MaterialActivity>
        visible={open === 'activity'}
        title="活动名称"
        placeholder="请输入活动名称"
        clearText="清空已选"
        height={window => Math.min(550, window * 0.87)}
        search={materialApi.fuzzySearchActivity}
        value={activity ? [activity] : []}
        idOf={({activityId}) => activityId}
        labelOf={({activityName}) => activityName}
        renderItem={({activityName}, {keyword, onPress}) => (
          <OptionRow
            label={activityName}
            marks={{word: keyword, match: 'first'}}
            // Activities of the same name look like one to the user.
            isChosen={activityName === activity?.activityName}
            textStyle={looks.text}
            style={looks.activity}
            onPress={onPress}
          />
        )}
        onConfirm={([chosen]) => onChange({...value, activity: chosen})}
        onClose={close}
      />
      <RangePicker
        visible={open === 'days'}
        value={dateRange}
        onOk={days => onChange({...value, dateRange: days})}
        onClose={close}
      />
    </View>
  );
}

const filterLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    bar: {flexDirection: 'row', backgroundColor: theme.color_bg_white},
    trigger: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_xxs,
      height: 40,
    },
    activity: {
      minHeight: 44,
      marginHorizontal: theme.padding_lg,
      paddingHorizontal: 0,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
  }),
  text: {fontSize: theme.font_size_subContent, color: theme.color_text_content},
  lit: {color: theme.color_brand_primary},
  arrow: {color: theme.grey_8},
});
