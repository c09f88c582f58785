import {StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';

export const SearchLoading = () => (
  <View style={styles.row}>
    <Icon name="loading" color={colors.primary_6} />
    <Text style={styles.text}>正在加载...</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 40},
  text: {color: colors.grey_10, fontSize: 15},
});
