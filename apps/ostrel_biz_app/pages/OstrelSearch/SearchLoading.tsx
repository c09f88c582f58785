import {StyleSheet} from 'react-native';
import {Icon, Text, View} from 'vantel';

export const SearchLoading = () => (
  <View style={styles.row}>
    <Icon name="loading" color="#4C2FFB" />
    <Text style={styles.text}>正在加载...</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 40},
  text: {color: '#65646C', fontSize: 15},
});
