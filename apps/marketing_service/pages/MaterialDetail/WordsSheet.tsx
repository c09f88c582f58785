import {SafeFooter} from '@library/components';
import {useOpenSheet} from '@library/core/navigation';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Drawer, fonts, Icon, Text, type Theme, useTheme} from 'vantel';
import {SLIDE_TIME} from './waits';

export type WordsSheetProps = {visible: boolean; words: string; onClose: () => void; onCopy: () => void};

/** Suggests a text about the material, which the user can copy for the customer. */
export function WordsSheet({visible, words, onClose, onCopy}: WordsSheetProps) {
  const looks = useTheme(sheetLooks);
  useOpenSheet(visible, onClose);
  return (
    <Drawer
      aria-label="分享推荐话术"
      visible={visible}
      drawerPosition="bottom"
      animationDuration={SLIDE_TIME}
      maskOpacity={0}
      style={looks.sheet}
      onMaskPress={onClose}
    >
      <Text style={looks.title}>分享推荐话术</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={12}
        style={looks.close}
        onPress={onClose}
      >
        <Icon name="close" size={18} color={looks.words.color} />
      </Pressable>
      <ScrollView style={looks.area}>
        <Text style={looks.words}>{words}</Text>
      </ScrollView>
      <Pressable accessibilityRole="button" style={looks.button} onPress={onCopy}>
        <Text style={looks.buttonText}>复制话术并分享</Text>
      </Pressable>
      <SafeFooter />
    </Drawer>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {
      paddingTop: 16,
      paddingHorizontal: 16,
      paddingBottom: 16,
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      // A shadow, as the page behind the sheet isn't darkened.
      boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.12)',
    },
    title: {
      ...fonts.h3,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    close: {position: 'absolute', top: 19, right: 16},
    area: {height: 105, marginVertical: 12},
    words: {fontSize: 14, lineHeight: 21, color: theme.color_text_content},
    button: {
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
      width: 167,
      height: 41,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_brand_primary,
    },
    buttonText: {fontSize: 14, lineHeight: 21, color: theme.color_text_white},
  });
