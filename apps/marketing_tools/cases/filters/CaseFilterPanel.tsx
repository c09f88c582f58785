import {toggled} from '@library/shared/pickers';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Button, Slider, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import type {CaseFilterConfig} from './config';
import {ALL, type FilterOption, filterOptions} from './options';

type Filter = CaseFilterConfig['filter'];
type Choice = 'caseType' | 'caseStyle' | 'adLandingType' | 'externalAction';

const sections: readonly {key: Choice; title: string; options: readonly FilterOption[]}[] = [
  {key: 'caseType', title: '案例类型', options: filterOptions.caseTypeSource},
  {key: 'caseStyle', title: '案例样式', options: filterOptions.caseStyleSource},
  {key: 'adLandingType', title: '落地页类型', options: filterOptions.adLandingTypeMap},
  {key: 'externalAction', title: '转化目标', options: filterOptions.externalActionMap},
];

const withoutChoices = (filter: Filter): Filter => ({
  ...filter,
  caseType: [ALL],
  caseStyle: [ALL],
  adLandingType: [ALL],
  externalAction: [ALL],
});

/** Chooses several codes of a list, or all of it. */
function toggleCode(chosen: readonly number[], code: number): readonly number[] {
  if (code === ALL) return [ALL];
  const next = toggled(
    chosen.filter(one => one !== ALL),
    code,
  );
  return next.length > 0 ? next : [ALL];
}

const STEP = 5;

export type CaseFilterPanelProps = {
  filter: Filter;
  /** Gives the filters after "重置". By default all are reset but the precision. */
  reset?: (filter: Filter) => Filter;
  onClose: () => void;
  onConfirm: (filter: Filter) => void;
};

/** All filters without a header of their own. It changes a copy, which counts once it is confirmed. */
export function CaseFilterPanel({filter, reset = withoutChoices, onClose, onConfirm}: CaseFilterPanelProps) {
  const looks = useTheme(panelLooks);
  const [draft, setDraft] = useState(filter);
  const [resets, setResets] = useState(0);
  const [width, setWidth] = useState<number>();
  return (
    <>
      <Pressable accessibilityRole="button" style={looks.close} onPress={onClose}>
        <Text style={looks.link}>收起</Text>
      </Pressable>
      <View style={looks.edge} />
      <ScrollView style={looks.scroll} contentContainerStyle={looks.content}>
        {sections.map(({key, title, options}) => (
          <View key={key} role="group" aria-label={title}>
            <Text style={looks.title}>{title}</Text>
            <View style={looks.chips}>
              {options.map(({label, value}) => {
                const isChosen = draft[key].includes(value);
                return (
                  <Pressable
                    key={value}
                    accessibilityRole="checkbox"
                    aria-checked={isChosen}
                    style={[looks.chip, isChosen && looks.chosen]}
                    onPress={() => setDraft({...draft, [key]: toggleCode(draft[key], value)})}
                  >
                    <Text style={[looks.text, isChosen && looks.link]}>{label}</Text>
                  </Pressable>
                );
              })}
            </View>
          </View>
        ))}
        <View style={looks.precision}>
          <Text style={looks.title}>精准度</Text>
          <Text style={looks.link}>{draft.precision}</Text>
        </View>
        <View style={looks.slider} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
          <Slider
            accessibilityLabel="精准度"
            key={resets}
            length={width}
            initialValue={draft.precision / 100}
            onChange={percent =>
              setDraft(before => ({...before, precision: Math.round(percent / STEP) * STEP}))
            }
          />
        </View>
      </ScrollView>
      <View style={looks.buttons}>
        <Button
          title="重置"
          type="normal"
          style={[looks.button, looks.reset]}
          textStyle={[looks.buttonText, looks.resetText]}
          onPress={() => {
            setDraft(reset(draft));
            setResets(resets + 1);
          }}
        />
        <Button
          title="确定"
          style={looks.button}
          textStyle={looks.buttonText}
          onPress={() => onConfirm(draft)}
        />
      </View>
    </>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    close: {paddingHorizontal: 16, paddingVertical: 12},
    link: {fontSize: 14, fontWeight: '500', color: theme.color_brand_primary},
    // Lies above the chips, which scroll away under it.
    edge: webStyle({
      zIndex: 1,
      height: 10,
      marginBottom: -10,
      pointerEvents: 'none',
      backgroundImage: 'linear-gradient(rgba(52, 51, 59, 0.06), transparent)',
    }),
    scroll: {flex: 1},
    content: {gap: 20, paddingTop: 10, paddingLeft: 16, paddingRight: 6, paddingBottom: 24},
    title: {fontSize: 14, fontWeight: '500', color: theme.color_text_title},
    chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12},
    chip: {
      paddingHorizontal: 14,
      paddingVertical: 5,
      borderRadius: 4,
      backgroundColor: theme.color_bg_base,
    },
    chosen: {backgroundColor: theme.primary_1},
    text: {fontSize: 14, color: theme.color_text_title},
    precision: {flexDirection: 'row', justifyContent: 'space-between', paddingRight: 10},
    // Leaves room for the handle at the end of the track.
    slider: {marginRight: 22, marginLeft: 12},
    buttons: {flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12},
    button: {flex: 1, borderRadius: 10},
    buttonText: {fontSize: 16},
    reset: {backgroundColor: theme.color_ground_light},
    resetText: {color: theme.color_text_title},
  });
