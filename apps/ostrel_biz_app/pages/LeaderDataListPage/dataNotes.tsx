import {ScrollView, StyleSheet} from 'react-native';
import {colors, Dialog, fonts, Text} from 'vantel';
import {collectDataDescriptionPV} from '../../ranking/events';
import {dataTips, RANK_TITLE} from '../../ranking/modes';

/** Explains the columns. */
export function showDataNotes(hasValueRank: boolean) {
  void collectDataDescriptionPV();
  Dialog.alert({
    title: '数据说明',
    size: 'lg',
    okText: '我知道了',
    content: (
      <ScrollView style={styles.notes}>
        {dataTips
          .filter(({title}) => hasValueRank || title !== RANK_TITLE)
          .map(({title, text}) => (
            <Text key={title} style={styles.note}>
              <Text style={styles.title}>{`【${title}】`}</Text>
              {text}
            </Text>
          ))}
      </ScrollView>
    ),
  });
}

const styles = StyleSheet.create({
  notes: {maxHeight: 400, marginVertical: 12, paddingHorizontal: 20},
  note: {marginBottom: 8, color: colors.grey_10, ...fonts.h5},
  title: {color: colors.grey_11, fontWeight: '700'},
});
