import {StyleSheet} from 'react-native';
import {colors} from 'vantel';

/** Makes the search head as low as a page's header. */
export const slimHead = StyleSheet.create({
  headStyle: {gap: 10, height: 40, paddingVertical: 0},
  containerStyle: {paddingVertical: 2},
  inputStyle: {fontSize: 13, backgroundColor: colors.grey_1},
});

/** The look of the last searches. */
export const smallChips = {
  gap: 6,
  chipStyle: {maxWidth: 190, borderRadius: 6, backgroundColor: colors.grey_1},
};
