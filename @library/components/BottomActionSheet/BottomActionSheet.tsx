import {useOpenSheet} from '@library/core/navigation';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Drawer, Text, type Theme, useTheme, View} from 'vantel';
import {SafeFooter} from '../Container';

export type BottomActionSheetProps = {
  visible: boolean;
  /** Called by a press beside the sheet or on "取消", the back key, and another page that opens. */
  onRequestClose: () => void;
  /** A press doesn't close the sheet: `onPress` has to do so. */
  actions: readonly {icon: ReactNode; text: string; onPress: () => void}[];
};

/** A sheet with a row of icons and their names. */
export function BottomActionSheet({visible, onRequestClose, actions}: BottomActionSheetProps) {
  const looks = useTheme(sheetLooks);
  useOpenSheet(visible, onRequestClose);
  return (
    <Drawer
      fullScreen
      drawerPosition="bottom"
      visible={visible}
      maskOpacity={0.5}
      animationDuration={200}
      style={looks.sheet}
      onMaskPress={onRequestClose}
    >
      <View style={looks.actions}>
        {actions.map(({icon, text, onPress}) => (
          <Pressable key={text} accessibilityRole="button" style={looks.action} onPress={onPress}>
            <View style={looks.icon}>{icon}</View>
            <Text style={looks.text}>{text}</Text>
          </Pressable>
        ))}
      </View>
      <Pressable accessibilityRole="button" style={looks.cancel} onPress={onRequestClose}>
        <Text style={looks.cancelText}>取消</Text>
      </Pressable>
      <SafeFooter />
    </Drawer>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: theme.color_bg_white},
    actions: {flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 20},
    action: {alignItems: 'center', gap: 8},
    icon: {
      minWidth: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_base,
    },
    text: {color: theme.color_text_content, fontSize: theme.font_size_tip},
    cancel: {
      alignItems: 'center',
      paddingVertical: 14,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
    },
    cancelText: {color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
