import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';
import {type RelationTag, relationTags} from './tags';

type Props = {record: object; leftOut?: readonly RelationTag['flag'][]};

export const RelationTags = ({record, leftOut}: Props) => (
  <View style={styles.row}>
    {relationTags(record, leftOut).map(({label, holds, ...tag}) => (
      <View key={label} style={styles.box}>
        <Text style={[styles.label, !holds && styles.faint]}>{label}</Text>
        {'hasPlus' in tag && <Text style={[styles.plus, !holds && styles.faint]}>+</Text>}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 4},
  box: {
    width: 20,
    height: 20,
    borderRadius: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey_1,
  },
  label: {fontSize: 11, lineHeight: 16, fontWeight: '500', color: colors.primary_5},
  faint: {color: '#C1C1C1', fontWeight: 'normal'},
  plus: {
    position: 'absolute',
    right: 0,
    bottom: 2,
    width: 7,
    fontSize: 9,
    lineHeight: 7,
    fontWeight: '500',
    color: colors.primary_5,
  },
});
