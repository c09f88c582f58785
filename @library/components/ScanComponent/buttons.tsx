/*
 * Draws the scanner page's icons and the round button that holds them. The button brings the touch
 * area, the label and the background, and keeps no state: whether it is on comes from its parent.
 */
import {Path, Svg} from '@platform/components/svg';
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors} from 'vantel';

/**
 * 24 units are drawn on 26 pixels, so the stroke of 1.6 units is about 1.7 pixels wide.
 */
const drawing = {width: 26, height: 26, viewBox: '0 0 24 24'};
const line = {fill: 'none', strokeWidth: 1.6, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

export const PhotoIcon = () => (
  <Svg {...drawing}>
    <Path {...line} stroke={colors.white} d="M3.5 5h17v14h-17zM4 16.5l4.5-4.5 3.5 3.5 3-3 5 4.5M15.5 9v.1" />
  </Svg>
);

/**
 * White lines would vanish on the white background of a button that is on, so a lit icon changes
 * its colour, and gains three rays.
 */
export const FlashIcon = ({isLit}: {isLit: boolean}) => (
  <Svg {...drawing}>
    <Path
      {...line}
      stroke={isLit ? colors.primary_6 : colors.white}
      d="M8 9h8l-1.6 3.2V20H9.6v-7.8L8 9ZM8 6.5h8"
    />
    {isLit && <Path {...line} stroke={colors.primary_6} d="M12 1.5v2M7 2.5l1 1.6M17 2.5l-1 1.6" />}
  </Svg>
);

type RoundButtonProps = {
  /**
   * The button shows only an icon, so this is its name for screen readers.
   */
  label: string;
  isOn?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export const RoundButton = ({label, isOn, onPress, style, children}: RoundButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={[styles.button, isOn && styles.on, style]}
    onPress={onPress}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000099',
  },
  on: {backgroundColor: colors.white},
});
