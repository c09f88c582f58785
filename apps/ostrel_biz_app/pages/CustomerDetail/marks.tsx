import {StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';

export const CopyIcon = ({size = 15, color = colors.primary_6}: {size?: number; color?: string}) => (
  <Icon name="copy" size={size} color={color} />
);

/** Marks a customer of the user's own. */
export const OwnCustomerMark = () => (
  <View style={styles.mark}>
    <Icon name="collect-filled" size={12} color="#B8752B" />
    <Text style={styles.text}>我的客户</Text>
  </View>
);

const styles = StyleSheet.create({
  mark: {flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {fontSize: 13, fontWeight: '500', color: '#B8752B'},
});
