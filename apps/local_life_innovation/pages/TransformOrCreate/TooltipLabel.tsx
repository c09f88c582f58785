import {Pressable, StyleSheet} from 'react-native';
import {colors, Dialog, fonts, Icon, Text, View} from 'vantel';

type TooltipLabelProps = {label: string; tooltip: string};

/**
 * The label of a row whose field needs an explanation, behind a question mark. The row itself must be no button: screen
 * readers leave out buttons within buttons. Stands ready: no field has an explanation yet.
 */
export const TooltipLabel = ({label, tooltip}: TooltipLabelProps) => (
  <View style={styles.row}>
    <Text style={styles.text}>{label}</Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}说明`}
      hitSlop={10}
      onPress={() => Dialog.alert({title: '', content: tooltip, okText: '知道了'})}
    >
      <Icon name="question-outline" size={18} color={colors.grey_8} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {...fonts.h4, color: colors.grey_9},
});
