/*
 * Lays out round contact buttons in a bottom sheet, between two optional slots. It holds no state:
 * the caller decides when the panel is visible, and a button runs its `onPress` as given. A caller
 * that wants a press to close the panel must do so in that handler.
 */
import {shareIcons} from '@library/shared/share';
import {BottomSheet} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {Image, Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';

/**
 * Made once, when the module loads, so the colours come from the constant `colors` and not from
 * the theme. The WeChat picture fills the circle of 59, while the other two are 28 wide and white.
 */
const icons = {
  wechat: <Image source={shareIcons.weixin} style={{width: 59, height: 59}} />,
  call: <Icon name="phone" size={28} color={colors.white} />,
  message: <Icon name="message" size={28} color={colors.white} />,
};

/**
 * The label also serves as React's key, so the labels within one panel must differ.
 */
export type ContactButton = {icon: keyof typeof icons; label: string; onPress: () => void};

export type ContactPanelProps = {
  visible: boolean;
  onBackgroundPress: () => void;
  buttons: readonly ContactButton[];
  /** Stands above the buttons, and `children` below them. */
  head?: ReactNode;
  children?: ReactNode;
};

/** A panel at the bottom, with round buttons for the ways to contact a customer. */
export function ContactPanel({visible, onBackgroundPress, buttons, head, children}: ContactPanelProps) {
  const looks = useTheme(panelLooks);
  return (
    <BottomSheet visible={visible} cancelText="" style={looks.panel} onClose={onBackgroundPress}>
      {head}
      <View style={looks.buttons}>
        {buttons.map(({icon, label, onPress}) => (
          <Pressable key={label} accessibilityRole="button" style={looks.button} onPress={onPress}>
            <View style={[looks.icon, icon !== 'wechat' && looks.drawn]}>{icons[icon]}</View>
            <Text style={looks.label}>{label}</Text>
          </Pressable>
        ))}
      </View>
      {children}
    </BottomSheet>
  );
}

/**
 * A radius of 30 on a side of 59 gives a full circle. `drawn` puts the brand colour behind the
 * white icons, which would hardly show on the panel's light ground.
 */
const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {minHeight: 125, borderTopLeftRadius: 6, borderTopRightRadius: 6, backgroundColor: '#F4F6F9'},
    buttons: {flexDirection: 'row', justifyContent: 'center', gap: 36, paddingVertical: 20},
    button: {alignItems: 'center', gap: 6},
    icon: {width: 59, height: 59, borderRadius: 30, alignItems: 'center', justifyContent: 'center'},
    drawn: {backgroundColor: theme.color_brand_primary},
    label: {fontSize: 12, lineHeight: 17, color: theme.color_text_content},
  });
