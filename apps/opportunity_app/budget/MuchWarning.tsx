import {StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import {isMuch} from './split';

/** Warns of a very high amount, which may have been typed in yuan instead of 万. */
export const MuchWarning = ({amount}: {amount: number}) =>
  isMuch(amount) && (
    <View style={styles.line}>
      <Icon name="attention-outline" size={14} color={colors.warning_6} />
      <Text style={styles.text}>当前汇总金额超过1个亿，请注意查看</Text>
    </View>
  );

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 6},
  text: {...fonts.h7, color: colors.warning_6},
});
