import {StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {OPPORTUNITY_SOURCE} from './row';

export type OpportunitySourceTagProps = {source?: string; name: string};

/** Marks opportunities that the system has recommended. */
export const OpportunitySourceTag = ({source, name}: OpportunitySourceTagProps) =>
  source === OPPORTUNITY_SOURCE.SYSTEM && (
    <View style={styles.tag}>
      <Icon name="like" size={12} color={colors.danger_6} />
      <Text style={styles.text}>{name}</Text>
    </View>
  );

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: colors.danger_1,
  },
  text: {color: colors.danger_6, fontSize: 11, lineHeight: 16},
});
