import {Loading} from '@library/shared/ui';
import type {StyleProp, ViewStyle} from 'react-native';
import {type Theme, useTheme} from '@norrvik-tesk/vantel';

/** In the place of what is on its way in a card. */
export const CardLoading = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <Loading size={14} text="加载中..." textStyle={useTheme(hint)} style={style} />
);

const hint = (theme: Theme) => ({color: theme.color_text_placeholder});
