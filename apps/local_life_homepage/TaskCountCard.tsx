import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';

const kinds = {
  visit: {title: '拜访', stroke: '#4A88FF', base: '#DBE7FF'},
  phone: {title: '电话', stroke: colors.success_6, base: '#D8F3DC'},
  other: {title: '其他', stroke: '#FFB400', base: '#FFF0CC'},
};

/** Writes 1500 as "1.5k" and 10000 as "1.0w". */
export function shorten(count: number): string {
  if (count >= 10_000) return `${(count / 10_000).toFixed(1)}w`;
  return count >= 1000 ? `${(count / 1000).toFixed(1)}k` : String(count);
}

/** The number of characters that fit into a third of the narrowest phone. */
const ROOM = 7;

type Props = {type: keyof typeof kinds; currentCount: number | undefined; restCount: number | undefined};

/** The finished contacts of a kind, and their total, once both are known. */
export function TaskCountCard({type, currentCount, restCount}: Props) {
  const {title, stroke, base} = kinds[type];
  const isKnown = typeof currentCount === 'number' && typeof restCount === 'number';
  const total = isKnown ? currentCount + restCount : 0;
  const percent = isKnown && total > 0 ? (currentCount / total) * 100 : 0;
  const text = isKnown ? `${shorten(currentCount)}/${shorten(total)}` : '--';
  return (
    <View style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={1} style={[styles.count, text.length > ROOM && styles.long]}>
        {text}
      </Text>
      <View style={[styles.bar, {backgroundColor: base}]}>
        <View style={[styles.bar, {width: `${percent}%`, backgroundColor: stroke}]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {flex: 1, paddingVertical: 12, paddingHorizontal: 8, borderRadius: 8, backgroundColor: colors.grey_1},
  title: {...fonts.h7, color: colors.grey_9},
  count: {marginVertical: 4, fontSize: 18, lineHeight: 26, fontWeight: '500', color: colors.grey_11},
  long: {fontSize: 13},
  bar: {height: 4, borderRadius: 2},
});
