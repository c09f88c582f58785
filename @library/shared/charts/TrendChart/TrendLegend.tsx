import {Image, StyleSheet} from 'react-native';
import {fonts, Text, View} from 'vantel';
import {chartMarkerImages, colorAt, type TrendData} from './data';

const marks = [
  ['最低', chartMarkerImages.min],
  ['最高', chartMarkerImages.max],
] as const;

export const TrendLegend = ({lines, hasMarks}: {lines: TrendData['legend_list']; hasMarks: boolean}) => (
  <View style={styles.legend}>
    {lines.map(({key, name, color}, at) => (
      <View key={key} style={styles.entry}>
        <View style={[styles.line, {backgroundColor: color || colorAt(at)}]} />
        <Text style={styles.text}>{name}</Text>
      </View>
    ))}
    {hasMarks &&
      marks.map(([name, uri]) => (
        <View key={name} style={styles.entry}>
          <Image source={{uri}} style={styles.mark} />
          <Text style={styles.text}>{name}</Text>
        </View>
      ))}
  </View>
);

const styles = StyleSheet.create({
  legend: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4, marginBottom: 8},
  entry: {flexDirection: 'row', alignItems: 'center', gap: 4},
  line: {width: 10, height: 3},
  mark: {width: 14, height: 14},
  text: {...fonts.h7, color: '#86909c'},
});
