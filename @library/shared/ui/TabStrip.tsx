import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type TabTitle<Key> = {
  readonly key: Key;
  readonly label: string;
  /** Drawn over the tab; it has to bring its own position. */
  readonly badge?: ReactNode;
};

export type TabStripProps<Key> = {
  tabs: readonly TabTitle<Key>[];
  value: Key;
  /** Also called for the active tab. */
  onChange: (key: Key) => void;
  /** Spreads the tabs over the whole width. */
  isWide?: boolean;
  /** Sets the height, and the gap between the tabs. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  openTextStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<ViewStyle>;
};

/** Tabs with a line below the active one. The page draws their content itself, unlike with the kit's `Tabs`. */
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
