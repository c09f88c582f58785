/*
 * Draws the star of a required field in the theme's danger colour.
 */
import {StyleSheet} from 'react-native';
import {Text} from '../basics/Text';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export function makeRequiredMark({useTheme, classOf}: Kit) {
  return () => <Text style={[classOf('form-field-required'), useTheme(markLooks).mark]}>*</Text>;
}

/**
 * Size and line height equal the label's, keeping both level.
 */
const markLooks = (theme: Theme) =>
  StyleSheet.create({mark: {marginLeft: 2, color: theme.color_brand_danger, fontSize: 15, lineHeight: 21}});
