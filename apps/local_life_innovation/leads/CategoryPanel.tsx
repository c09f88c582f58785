import {type Requested, useRequest} from '@library/shared/data';
import {FilterButtons} from '@library/shared/filters';
import {OptionRow} from '@library/shared/pickers';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {type Category, choices, type Id} from './api';

const none: readonly Category[] = [];

/** What belongs nowhere else stands last. */
export function othersLast(categories: readonly Category[]): readonly Category[] {
  const others = categories.find(({name}) => name === '其他');
  return others ? [...categories.filter(one => one !== others), others] : categories;
}

const stateOf = ({loading, error, data, reload}: Requested<readonly Category[]>) => ({
  isLoading: loading,
  hasFailed: !!error,
  isEmpty: data.length === 0,
  onRetry: () => void reload(),
});

type CategoryPanelProps = {value: readonly Id[]; onConfirm: (codes: readonly Id[]) => void};

/** Kinds of stores, of which only the finer ones can be chosen. */
export function CategoryPanel({value, onConfirm}: CategoryPanelProps) {
  const looks = useTheme(panelLooks);
  const [picked, pick] = useState(value);
  const [opened, open] = useState<Id>();
  const kinds = useRequest({
    request: async () => othersLast(await choices.categories()),
    defaultData: none,
    trigger: [],
  });
  const current = opened ?? kinds.data[0]?.code;
  const finer = useRequest({
    request: () => choices.categories(current),
    defaultData: none,
    trigger: [current],
    skip: current === undefined,
  });
  return (
    <View style={looks.panel}>
      <LoadState {...stateOf(kinds)}>
        <View style={looks.columns}>
          <ScrollView style={looks.kinds}>
            {kinds.data.map(({code, name}) => (
              <Pressable
                key={code}
                accessibilityRole="button"
                style={[looks.kind, code === current && looks.current]}
                onPress={() => open(code)}
              >
                <Text style={code === current ? looks.currentName : looks.name}>{name}</Text>
              </Pressable>
            ))}
          </ScrollView>
          <ScrollView style={looks.finer}>
            <LoadState {...stateOf(finer)}>
              {finer.data.map(({code, name}) => {
                const isChosen = picked.includes(code);
                return (
                  <OptionRow
                    key={code}
                    isCheckBox
                    label={name}
                    isChosen={isChosen}
                    onPress={() => pick(isChosen ? picked.filter(one => one !== code) : [...picked, code])}
                  />
                );
              })}
            </LoadState>
          </ScrollView>
        </View>
      </LoadState>
      <FilterButtons onReset={() => pick([])} onConfirm={() => onConfirm(picked)} />
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {height: 400, backgroundColor: theme.color_bg_white},
    columns: {flex: 1, flexDirection: 'row'},
    kinds: {flex: 2, backgroundColor: theme.color_bg_base},
    kind: {padding: 14},
    current: {backgroundColor: theme.color_bg_white},
    name: {color: theme.color_text_title},
    currentName: {color: theme.color_brand_primary},
    finer: {flex: 3},
  });
