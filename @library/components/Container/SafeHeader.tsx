import {safeBottom, safeTop} from '@platform/screen/safeArea';
import type {StyleProp, ViewStyle} from 'react-native';
import {colors, View} from 'vantel';

const white = {backgroundColor: colors.white};

/** Keeps a page clear of the status bar. */
export const SafeHeader = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[{height: safeTop()}, white, style]} />
);

/** Keeps a page clear of the system's bar at the bottom. */
export const SafeFooter = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[{height: safeBottom()}, white, style]} />
);
