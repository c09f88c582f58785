import {StyleSheet} from 'react-native';
import {colors} from 'vantel';

/** What all cards of the app have in common. */
export const cardLooks = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginVertical: 5,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  title: {fontSize: 16, lineHeight: 24, fontWeight: '500', color: colors.grey_11},
});
