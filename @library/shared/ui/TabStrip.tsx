import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type TabTitle<Key> = {
  readonly key: Key;
  readonly label: string;
  /** Over the label, placed by itself. */
  readonly badge?: ReactNode;
};

export type TabStripProps<Key> = {
  tabs: readonly TabTitle<Key>[];
  value: Key;
  /** Also for a press on the tab that is open. */
  onChange: (key: Key) => void;
  /** The tabs share the whole width. */
  isWide?: boolean;
  /** Its height, and the gap between the tabs. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  openTextStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<ViewStyle>;
};

/** Titles with a line below the open one; their owner draws what belongs to it. The kit's `Tabs` has pages, too. */
export function TabStrip<Key extends number | string>({
  tabs,
  value,
  onChange,
  isWide = false,
  style,
  textStyle,
  openTextStyle,
  lineStyle,
}: TabStripProps<Key>) {
  const looks = useTheme(stripLooks);
  return (
    <View accessibilityRole="tablist" style={[looks.strip, style]}>
      {tabs.map(({key, label, badge}) => {
        const isOpen = key === value;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isOpen}
            style={[looks.tab, isWide && looks.wide]}
            onPress={() => onChange(key)}
          >
            <View>
              <Text style={[looks.text, textStyle, isOpen && [looks.open, openTextStyle]]}>{label}</Text>
              {badge}
            </View>
            {isOpen && <View style={[looks.line, lineStyle]} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const stripLooks = (theme: Theme) =>
  StyleSheet.create({
    strip: {flexDirection: 'row', gap: 24, height: 40},
    tab: {alignItems: 'center', justifyContent: 'center'},
    wide: {flex: 1},
    text: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h4,
    },
    open: {color: theme.color_text_title, fontWeight: theme.font_weight_medium},
    line: {
      position: 'absolute',
      bottom: 0,
      width: 20,
      height: 2,
      borderRadius: 1,
      backgroundColor: theme.color_brand_primary,
    },
  });
