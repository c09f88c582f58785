import {FilterBar, FilterButtons} from '@library/shared/filters';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Radio, Select, Text, View} from 'vantel';
import {
  DEFAULT_SORTER_OPTION,
  getDefaultValForOption,
  getLabelById,
  MORE_OPTION,
  type Option,
  type Selection,
} from './filterOptions';

export type MaterialFilter = {readonly order: string; readonly more: Selection};

export const noFilter: MaterialFilter = {
  order: DEFAULT_SORTER_OPTION[0].value,
  more: getDefaultValForOption(MORE_OPTION),
};

type PanelProps<Value> = {value: Value; resetValue: Value; onApply: (value: Value) => void};

function OrderPanel({value, resetValue, onApply}: PanelProps<string>) {
  const [order, setOrder] = useState(value);
  return (
    <>
      <Radio data={DEFAULT_SORTER_OPTION} value={order} onChange={setOrder} />
      <FilterButtons isTinted onReset={() => onApply(resetValue)} onConfirm={() => onApply(order)} />
    </>
  );
}

function MorePanel({value, resetValue, onApply}: PanelProps<Selection>) {
  const [selection, setSelection] = useState(value);
  return (
    <>
      {MORE_OPTION.map(group => (
        <View key={group.value} style={styles.group}>
          <Text style={styles.title}>{group.label}</Text>
          <Select
            multiple
            showUnlimit={false}
            options={group.children as readonly Option[]}
            value={[...(selection[group.value] ?? [])]}
            onChange={chosen => setSelection({...selection, [group.value]: chosen})}
          />
        </View>
      ))}
      <FilterButtons isTinted onReset={() => onApply(resetValue)} onConfirm={() => onApply(selection)} />
    </>
  );
}

type MaterialFilterBarProps = {value: MaterialFilter; onChange: (filter: MaterialFilter) => void};

/** Chooses the order and the filters of a menu's materials. */
export function MaterialFilterBar({value, onChange}: MaterialFilterBarProps) {
  const {order, more} = value;
  return (
    <FilterBar
      countStyle={styles.count}
      panelStyle={styles.panel}
      style={styles.bar}
      collections={{
        order: {
          type: 'own',
          title: getLabelById(DEFAULT_SORTER_OPTION, order),
          count: order === noFilter.order ? 0 : 1,
          render: close => (
            <OrderPanel
              value={order}
              resetValue={noFilter.order}
              onApply={chosen => {
                close();
                onChange({...value, order: chosen});
              }}
            />
          ),
        },
        more: {
          type: 'own',
          title: '筛选',
          hasBadge: true,
          count: Object.values(more).flat().length,
          render: close => (
            <MorePanel
              value={more}
              resetValue={noFilter.more}
              onApply={chosen => {
                close();
                onChange({...value, more: chosen});
              }}
            />
          ),
        },
      }}
    />
  );
}

const styles = StyleSheet.create({
  bar: {paddingHorizontal: 12, borderBottomWidth: 0},
  panel: {borderBottomLeftRadius: 16, borderBottomRightRadius: 16},
  count: {color: colors.primary_6, backgroundColor: colors.primary_1},
  group: {paddingHorizontal: 12, paddingTop: 12},
  title: {marginBottom: 8, fontSize: 13, fontWeight: '500', color: colors.grey_11},
});
