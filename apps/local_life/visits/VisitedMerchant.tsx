import type {SaleVisit} from '@library/shared/localLife';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';

type Props = {
  visit: Pick<SaleVisit, 'opportunity_name' | 'visit_address' | 'address'>;
  /** Adds an arrow. */
  onPress?: () => void;
};

export const VisitedMerchant = ({visit, onPress}: Props) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    style={styles.merchant}
    onPress={onPress}
  >
    <View style={styles.line}>
      <Text style={styles.name}>{visit.opportunity_name}</Text>
      {onPress && <Icon name="right" size={16} color={colors.grey_7} />}
    </View>
    <View style={styles.line}>
      <Icon name="location" size={14} color={colors.grey_9} />
      <Text numberOfLines={1} style={styles.address}>
        {visit.visit_address || visit.address || '拜访地址'}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  merchant: {gap: 4, padding: 16, backgroundColor: colors.white},
  line: {flexDirection: 'row', alignItems: 'center', gap: 4},
  name: {flexShrink: 1, ...fonts.h3, fontWeight: '500', color: colors.grey_11},
  address: {flex: 1, ...fonts.h6, color: colors.grey_10},
});
