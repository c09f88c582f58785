import {FilterButtons} from '@library/shared/filters';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {CheckBox, Text, type Theme, useTheme, View} from 'vantel';

export type CustomerFilter = {readonly customerStatusFilter: readonly number[]};
export const initialState: CustomerFilter = {customerStatusFilter: []};

const customerStatusSelectOptions = [
  {label: '未提交审批', value: 1},
  {label: '审批中', value: 2},
  {label: '审批通过', value: 3},
];

export type CustomerFilterPanelProps = {
  filters: CustomerFilter;
  onConfirm: (filters: CustomerFilter) => void;
};

/** Filters customers by the state of their approval. */
export function CustomerFilterPanel({filters, onConfirm}: CustomerFilterPanelProps) {
  const looks = useTheme(panelLooks);
  const [draft, setDraft] = useState(filters);
  return (
    <View>
      <Text style={looks.label}>客户状态</Text>
      <CheckBox
        data={customerStatusSelectOptions}
        value={draft.customerStatusFilter}
        onChange={customerStatusFilter => setDraft({customerStatusFilter})}
      />
      <FilterButtons onReset={() => setDraft(initialState)} onConfirm={() => onConfirm(draft)} />
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    label: {
      paddingHorizontal: theme.padding_lg,
      paddingTop: theme.padding_md,
      fontSize: theme.font_size_subContent,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
  });
