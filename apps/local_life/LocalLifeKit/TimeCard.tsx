import {weekdayName, writeDate} from '@library/shared/dates';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type TimeRange = {start: string; end: string};

const sides = [
  ['start', '起始时间'],
  ['end', '结束时间'],
] as const;

type Props = {
  range: TimeRange;
  active: keyof TimeRange;
  /** The side whose time isn't valid. */
  invalid?: keyof TimeRange;
  onPress: (side: keyof TimeRange) => void;
};

/** The start and the end of a visit. `active` is the one being changed. */
export function TimeCard({range, active, invalid, onPress}: Props) {
  const looks = useTheme(cardLooks);
  return (
    <View accessibilityRole="tablist" style={styles.pair}>
      {sides.map(([side, name], at) => {
        const [base, filled] =
          side === invalid ? [looks.wrong, looks.filledWrong] : [looks.right, looks.filledRight];
        return [
          at > 0 && <View key="line" style={styles.line} />,
          <Pressable
            key={side}
            accessibilityRole="tab"
            aria-selected={side === active}
            style={styles.half}
            onPress={() => onPress(side)}
          >
            <View style={styles.head}>
              <Icon name="time" size={12} color={colors.grey_9} />
              <Text style={styles.name}>{`${name} ${weekdayName(range[side])}`}</Text>
            </View>
            <Text numberOfLines={1} style={[styles.time, base, side === active && filled]}>
              {writeDate(range[side], 'M月D日 HH:mm')}
            </Text>
          </Pressable>,
        ];
      })}
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    right: {color: theme.color_brand_primary, backgroundColor: theme.primary_1},
    wrong: {color: theme.color_brand_danger, backgroundColor: theme.primary_1},
    filledRight: {color: colors.white, backgroundColor: theme.color_brand_primary},
    filledWrong: {color: colors.white, backgroundColor: theme.color_brand_danger},
  });

const styles = StyleSheet.create({
  pair: {flexDirection: 'row', alignItems: 'flex-end', padding: 16},
  half: {flex: 1, gap: 6},
  head: {flexDirection: 'row', alignItems: 'center', gap: 4},
  name: {fontSize: 12, color: colors.grey_9},
  time: {...fonts.h4, paddingVertical: 8, borderRadius: 4, overflow: 'hidden', textAlign: 'center'},
  line: {width: 23, height: 1, marginBottom: 20, backgroundColor: colors.grey_4},
});
