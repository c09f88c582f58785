import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {OptionRow, toggled} from '@library/shared/pickers';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, Divider, Placeholder, Text, View} from 'vantel';
import {HeaderButton} from '../LocalLifeKit';

export type CheckedOption = {label: string; value: string; checked?: boolean};
type Option = CheckedOption & {detail?: string};
type Props = {title: string; options: readonly Option[]; onConfirm: (chosen: readonly Option[]) => void};

/** A page for choosing any number of options. */
export function ChoicePage({title, options, onConfirm}: Props) {
  const {navigatePrev} = usePageNavigation<'local_life'>();
  const [chosen, setChosen] = useState<readonly string[]>(() =>
    options.filter(({checked}) => checked).map(({value}) => value),
  );
  const confirm = () => {
    onConfirm(options.filter(({value}) => chosen.includes(value)));
    navigatePrev(-1);
  };
  return (
    <Container title={title} right={<HeaderButton text="确认" onPress={confirm} />}>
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
