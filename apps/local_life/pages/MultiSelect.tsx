import {Container} from '@library/components';
import {usePageInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {listOf} from '@library/shared/http';
import {OptionRow, toggled} from '@library/shared/pickers';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, Divider, Placeholder, Text, View} from 'vantel';
import type {SheetContract} from '../handover/fields';

export type CheckedOption = {label: string; value: string; checked?: boolean};

/** Chooses several of the options that the page below has handed over. */
export function MultiSelect() {
  const [{config, title, onChange}] = useState(useRouteParams<'local_life', 'MultiSelect'>() ?? {});
  return (
    <ChoicePage
      title={title || '请选择'}
      options={listOf<CheckedOption>(config)}
      onConfirm={chosen => {
        const joined = {
          value: chosen.map(({value}) => value).join(','),
          alias: chosen.map(({label}) => label).join(','),
        };
        // A link can only bring a text.
        if (typeof onChange === 'function') onChange(joined);
      }}
    />
  );
}

/** Chooses the contracts that a handover is about. */
export function ContractSelect() {
  const [{data, onChange}] = useState(useRouteParams<'local_life', 'ContractSelect'>() ?? {});
  const contracts = listOf<SheetContract>(data);
  return (
    <ChoicePage
      title="选择合同"
      options={contracts.map(({name, number, checked = false}) => ({
        label: name || number,
        value: number,
        detail: number,
        checked,
      }))}
      onConfirm={chosen => {
        if (typeof onChange === 'function') onChange(chosen.map(({value}) => value));
      }}
    />
  );
}

type Option = CheckedOption & {detail?: string};
type Props = {title: string; options: readonly Option[]; onConfirm: (chosen: readonly Option[]) => void};

function ChoicePage({title, options, onConfirm}: Props) {
  const {navigatePrev} = usePageNavigation<'local_life'>();
  const {check: isInFront} = usePageInFront();
  const [chosen, setChosen] = useState<readonly string[]>(() =>
    options.filter(({checked}) => checked).map(({value}) => value),
  );
  const confirm = () => {
    // A second tap would close the page below, too.
    if (!isInFront()) return;
    onConfirm(options.filter(({value}) => chosen.includes(value)));
    navigatePrev(-1);
  };
  return (
    <Container title={title} headerProps={{title, rightNode: [{text: '确认', handler: confirm}]}}>
      {options.length === 0 ? (
        <Placeholder title="暂无数据" />
      ) : (
        <ScrollView style={styles.list}>
          {options.map(({label, value, detail}) => (
            <View key={value}>
              <OptionRow
                isCheckBox
                hasCircle
                isChosen={chosen.includes(value)}
                label={
                  <View style={styles.texts}>
                    <Text style={styles.label}>{label}</Text>
                    {!!detail && <Text style={styles.detail}>{detail}</Text>}
                  </View>
                }
                onPress={() => setChosen(toggled(chosen, value))}
              />
              <Divider />
            </View>
          ))}
        </ScrollView>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  list: {backgroundColor: colors.white},
  texts: {flexDirection: 'row', alignItems: 'center', gap: 12},
  label: {flex: 1, fontSize: 15, lineHeight: 22, color: colors.grey_11},
  detail: {fontSize: 13, color: colors.grey_9},
});
