import {Loading} from '@library/shared/ui';
import type {StyleProp, ViewStyle} from 'react-native';
import {type Theme, useTheme} from '@norrvik-tesk/vantel';

/** Stands in place of content that is loading. */
export const CardLoading = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <Loading size={14} text="加载中..." textStyle={useTheme(hint)} style={style} />
);

const hint = (theme: Theme) => ({color: theme.color_text_placeholder});
