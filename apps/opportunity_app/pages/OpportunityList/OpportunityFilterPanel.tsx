import {FilterButtons} from '@library/shared/filters';
import {useOpenSheet} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Calendar, Icon, Select, Text, type Theme, useTheme, View} from 'vantel';
import {useCommonContext} from '../../context';
import {filterFields, initialOpportunityFilter, type OpportunityPanelFilter, optionsOf} from './filters';

const quickSelect = ['today', 'week', 'month', 'bimonthly'] as const;

export type OpportunityFilterPanelProps = {
  filters: OpportunityPanelFilter;
  onConfirm: (filters: OpportunityPanelFilter) => void;
  onCreateTimeVisibleChange: (isOpen: boolean) => void;
};

/** The further filters of the list. They apply when the user confirms them. */
export function OpportunityFilterPanel({
  filters,
  onConfirm,
  onCreateTimeVisibleChange,
}: OpportunityFilterPanelProps) {
  const looks = useTheme(panelLooks);
  const {enumMap, recordTypes} = useCommonContext();
  const [draft, setDraft] = useState(filters);
  const [isOpen, setOpen] = useState(false);
  // A new key after each reset, because the calendar would keep its tapped days.
  const [resets, setResets] = useState(0);
  const [from, to] = draft.create_time;

  const openCalendar = (isNowOpen: boolean) => {
    setOpen(isNowOpen);
    onCreateTimeVisibleChange(isNowOpen);
  };
  const closeCalendar = () => openCalendar(false);
  useOpenSheet(isOpen, closeCalendar);
  const leaveCalendar = () => {
    closeCalendar();
    setResets(resets + 1);
    setDraft({...draft, create_time: []});
  };

  return (
    <View style={looks.panel}>
      <ScrollView style={looks.fields}>
        {filterFields.map(({label, name, enumKey, cols}) => {
          const options = optionsOf(enumKey, enumMap, recordTypes).map(option => ({
            label: option.label,
            value: String(option.value),
          }));
          return (
            <View key={name}>
              <Text style={looks.label}>{label}</Text>
              {options.length > 0 && (
                <Select
                  multiple
                  showUnlimit={false}
                  cols={cols}
                  options={options}
                  value={draft[name]}
                  onChange={chosen => setDraft({...draft, [name]: chosen})}
                />
              )}
            </View>
          );
        })}
        <Text style={looks.label}>创建时间</Text>
        <Pressable accessibilityRole="button" style={looks.dates} onPress={() => openCalendar(true)}>
          <Text style={from ? looks.range : looks.noRange}>
            {from && to ? `${writeDate(from)} ~ ${writeDate(to)}` : '请选择时间段'}
          </Text>
          <Icon name="right" size={14} color={looks.noRange.color} />
        </Pressable>
      </ScrollView>
      <FilterButtons
        onReset={() => {
          setDraft(initialOpportunityFilter);
          setResets(resets + 1);
        }}
        onConfirm={() => onConfirm(draft)}
      />
      <Calendar
        key={resets}
        visible={isOpen}
        title="创建时间"
        cancelText={from ? '重置' : '取消'}
        value={draft.create_time}
        quickSelect={quickSelect}
        onMaskPress={closeCalendar}
        onCancel={leaveCalendar}
        onChange={(range = []) => {
          closeCalendar();
          setDraft({...draft, create_time: range});
        }}
      />
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {height: 360},
    fields: {flex: 1, paddingHorizontal: theme.padding_lg},
    label: {
      marginTop: theme.padding_md,
      marginBottom: theme.padding_xxs,
      fontSize: theme.font_size_subContent,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    dates: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 40,
      marginBottom: theme.padding_md,
    },
    range: {fontSize: theme.font_size_subContent, color: theme.color_text_title},
    noRange: {fontSize: theme.font_size_subContent, color: theme.color_text_placeholder},
  });
