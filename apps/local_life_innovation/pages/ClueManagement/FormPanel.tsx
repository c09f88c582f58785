import type {Id} from '@library/core/id';
import type {Requested} from '@library/shared/data';
import {FilterButtons} from '@library/shared/filters';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Select, Text, type Theme, useTheme, View} from 'vantel';
import type {LeadFilter} from './loadLeads';

type Form = LeadFilter['form'];
type Options = readonly {value: Id; label: string}[];
type Field = {key: keyof Form; label: string} & Pick<Requested<Options>, 'data' | 'state'>;
type FormPanelProps = {fields: readonly Field[]; value: Form; onConfirm: (value: Form) => void};

/** Groups of choices. They apply when the user confirms them, also after a reset. */
export function FormPanel({fields, value, onConfirm}: FormPanelProps) {
  const looks = useTheme(panelLooks);
  const [picked, pick] = useState(value);
  return (
    <View style={looks.panel}>
      {fields.map(({key, label, data, state}) => (
        <View key={key} style={looks.field}>
          <Text style={looks.label}>{label}</Text>
          <LoadState isSmall {...state}>
            <Select
              type="tint"
              cols={4}
              optionStyle={looks.option}
              unlimitText="全部"
              options={data}
              value={picked[key]}
              onChange={code => pick({...picked, [key]: code})}
            />
          </LoadState>
        </View>
      ))}
      <FilterButtons isTinted onReset={() => pick({})} onConfirm={() => onConfirm(picked)} />
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {backgroundColor: theme.color_bg_white},
    field: {gap: 12, paddingHorizontal: theme.padding_md, paddingTop: theme.padding_md},
    label: {fontSize: 14, color: theme.color_text_title},
    option: {paddingVertical: 5, borderColor: theme.color_bg_base, backgroundColor: theme.color_bg_base},
  });
