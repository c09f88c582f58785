import {StyleSheet} from 'react-native';
import {colors, fonts} from 'vantel';

export const cardLooks = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginVertical: 5,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  title: {...fonts.h3, fontWeight: '500', color: colors.grey_11},
});
