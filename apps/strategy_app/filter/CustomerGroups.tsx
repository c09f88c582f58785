import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {useApp} from '../start/startUp';
import {type CustomerGroup, customerGroups, type StrategyFilterValue} from './value';

export type GroupChoice = Pick<StrategyFilterValue, CustomerGroup>;

type Props = {
  value: GroupChoice;
  /** The open group, which is still open the next time. */
  group: CustomerGroup | undefined;
  onGroup: (group: CustomerGroup) => void;
  onChange: (value: GroupChoice) => void;
};

/**
 * Chooses the customers that a strategy fits: the groups stand on the left, the choices of the open one on the right.
 */
export function CustomerGroups({value, group, onGroup, onChange}: Props) {
  const {enumMap} = useApp();
  const looks = useTheme(groupLooks);
  const open = customerGroups.find(({key}) => key === group);
  const chosen = (open && value[open.key]) ?? [];
  const toggle = (code: number | string) =>
    open &&
    onChange({
      ...value,
      [open.key]: chosen.includes(code) ? chosen.filter(one => one !== code) : [...chosen, code],
    });
  return (
    <View style={styles.columns}>
      <ScrollView style={styles.left}>
        {customerGroups.map(({key, label}) => {
          const count = value[key]?.length ?? 0;
          return (
            <Pressable
              key={key}
              accessibilityRole="button"
              style={[styles.row, key === group && styles.open]}
              onPress={() => onGroup(key)}
            >
              <Text style={[styles.text, count > 0 && looks.chosen]}>{label}</Text>
              {count > 0 && <Text style={styles.count}>{count}</Text>}
            </Pressable>
          );
        })}
      </ScrollView>
      <ScrollView style={styles.right}>
        {(open ? (enumMap[open.enumType] ?? []) : []).map(({code, desc}) => {
          const isChosen = chosen.includes(code);
          return (
            <Pressable
              key={code}
              accessibilityRole="checkbox"
              aria-checked={isChosen}
              style={styles.row}
              onPress={() => toggle(code)}
            >
              <Text style={[styles.text, styles.wide, isChosen && looks.chosen]}>{desc}</Text>
              {isChosen && <Icon name="check" size={14} color={looks.chosen.color} />}
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const groupLooks = (theme: Theme) => StyleSheet.create({chosen: {color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  columns: {flex: 1, flexDirection: 'row'},
  left: {flex: 1, borderRightWidth: 1, borderColor: '#F0F0F2'},
  right: {flex: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingHorizontal: 16},
  open: {backgroundColor: colors.grey_4},
  text: {fontSize: 14, color: colors.grey_11},
  wide: {flex: 1},
  count: {fontSize: 12, color: colors.grey_9},
});
