import {FilterButtons} from '@library/shared/filters';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {insideGroups, noFilters, type PoolFilters} from '../../merchants/pool';
import {ChoiceGrid} from './ChoiceGrid';

type Props = {value: PoolFilters; onReset: () => void; onConfirm: (filters: PoolFilters) => void};

/** The filters of the inside staff's pool, below its bar. */
export function InsideFilterPanel({value, onReset, onConfirm}: Props) {
  const [statuses, setStatuses] = useState(value.statuses);
  const toggle = (key: string, code: number) => {
    const chosen = statuses[key] ?? [];
    const next = chosen.includes(code) ? chosen.filter(one => one !== code) : [...chosen, code];
    setStatuses({...statuses, [key]: next});
  };
  return (
    <View style={styles.panel}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {insideGroups.map(({title, key, options}) => (
          <ChoiceGrid
            key={key}
            title={title}
            options={options.map(([text, code]) => ({text, value: code}))}
            isChosen={code => statuses[key]?.includes(code) ?? false}
            onPress={code => toggle(key, code)}
          />
        ))}
      </ScrollView>
      <FilterButtons
        onReset={() => {
          setStatuses({});
          onReset();
        }}
        onConfirm={() => onConfirm({...noFilters, statuses})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {maxHeight: 460, backgroundColor: colors.white},
  content: {paddingHorizontal: 16, paddingBottom: 8},
});
