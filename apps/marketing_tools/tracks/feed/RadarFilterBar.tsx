import {FilterBar, FilterButtons, type OwnCollection} from '@library/shared/filters';
import {OptionRow} from '@library/shared/pickers';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import type {TrackFilter} from '../types';
import {ACTION_OPTIONS, ALL, CHANNEL_OPTIONS, CONTENT_OPTIONS} from '../vocabulary';
import {countChosen, tapped} from './chosen';

type Option = {readonly label: string; readonly value: number};
type ChoicesProps = {
  options: readonly Option[];
  value: readonly number[];
  onChange: (value: readonly number[]) => void;
};

const Choices = ({options, value, onChange}: ChoicesProps) =>
  options.map(option => (
    <OptionRow
      key={option.value}
      isCheckBox
      hasCircle
      label={option.label}
      textStyle={styles.text}
      style={styles.option}
      isChosen={value.includes(option.value)}
      onPress={() => onChange(tapped(value, option.value))}
    />
  ));

/** A filter with many choices, which count once they are confirmed. */
function ConfirmedChoices({value, options, onChange}: ChoicesProps) {
  const looks = useTheme(barLooks);
  const [draft, setDraft] = useState(value);
  return (
    <View style={looks.panel}>
      <ScrollView>
        <Choices options={options} value={draft} onChange={setDraft} />
      </ScrollView>
      <FilterButtons isTinted onReset={() => setDraft([ALL])} onConfirm={() => onChange(draft)} />
    </View>
  );
}

export type RadarFilterBarProps = {value: TrackFilter; onChange: (changes: Partial<TrackFilter>) => void};

/** Filters by the visitors' channel, the content and the activity. */
export function RadarFilterBar({value, onChange}: RadarFilterBarProps) {
  const looks = useTheme(barLooks);
  const atOnce = (title: string, key: keyof TrackFilter, options: readonly Option[]): OwnCollection => ({
    type: 'own',
    title,
    count: countChosen(value[key]),
    hasBadge: true,
    render: () => <Choices options={options} value={value[key]} onChange={next => onChange({[key]: next})} />,
  });
  return (
    <FilterBar
      countStyle={looks.count}
      idleStyle={looks.idle}
      panelStyle={styles.rounded}
      collections={{
        channelTypes: atOnce('来源', 'channelTypes', CHANNEL_OPTIONS),
        objectLabels: {
          type: 'own',
          title: '素材',
          count: countChosen(value.objectLabels),
          hasBadge: true,
          render: close => (
            <ConfirmedChoices
              options={CONTENT_OPTIONS}
              value={value.objectLabels}
              onChange={objectLabels => {
                onChange({objectLabels});
                close();
              }}
            />
          ),
        },
        actionTypes: atOnce('动作', 'actionTypes', ACTION_OPTIONS),
      }}
    />
  );
}

const styles = StyleSheet.create({
  option: {minHeight: 40, paddingVertical: 7},
  text: {fontSize: 14, lineHeight: 26},
  rounded: {borderBottomLeftRadius: 10, borderBottomRightRadius: 10},
});

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {maxHeight: 392},
    idle: {color: theme.color_text_content},
    count: {color: theme.color_brand_primary, backgroundColor: theme.primary_1},
  });
