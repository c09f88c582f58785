import {StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';

const HIGH_FROM = 60;

/** How likely a user is to become a customer. */
export function PotentialBadge({score}: {score: number}) {
  const isHigh = score >= HIGH_FROM;
  const color = isHigh ? colors.danger_6 : colors.primary_6;
  return (
    <View style={[styles.badge, {backgroundColor: isHigh ? colors.danger_1 : colors.primary_1}]}>
      <Icon name={isHigh ? 'up-arrow' : 'down-arrow'} size={12} color={color} />
      <Text style={[styles.text, {color}]}>{`潜力指数${score}分`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    marginLeft: 6,
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderRadius: 4,
  },
  text: {fontSize: 11, lineHeight: 16},
});
