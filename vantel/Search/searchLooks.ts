import {StyleSheet} from 'react-native';
import type {Theme} from '../theme/tokens';

const slot = {position: 'absolute', top: 8, bottom: 8, justifyContent: 'center'} as const;

export const searchLooks = (theme: Theme) =>
  StyleSheet.create({
    container: {flexDirection: 'row', alignItems: 'center', backgroundColor: theme.white},
    inpContent: {position: 'relative', flex: 1, paddingVertical: 8},
    input: {
      height: 36,
      paddingVertical: 0,
      paddingLeft: 32,
      paddingRight: theme.padding_md,
      borderRadius: 22,
      backgroundColor: theme.background,
      color: theme.color_text_base,
      fontSize: theme.font_size_base,
    },
    noSearchIcon: {paddingLeft: 12},
    clearButtonInput: {paddingRight: 32},
    iconStyle: {...slot, left: 10, zIndex: 1, pointerEvents: 'none'},
    // The padding belongs to the button, so that a finger finds it.
    clearButtonIcon: {...slot, right: 0, paddingHorizontal: 10},
    cancelView: {marginLeft: theme.margin_sm},
    cancelText: {color: theme.color_text_content, fontSize: theme.font_size_base},
  });
