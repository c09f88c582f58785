import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type Dimension<Value> = {
  value: Value;
  label: string;
  helpInfo?: string;
  /** Stands after the label. */
  extra?: ReactNode | ((isActive: boolean) => ReactNode);
};

export type DimensionSwitchProps<Value, Item extends Dimension<Value>> = {
  value: Value | undefined;
  dimensions: readonly Item[];
  onValueChange: (value: Value, dimension: Item) => void;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  activeItemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  activeItemTextStyle?: StyleProp<TextStyle>;
};

/** Switches between several views of the same figures. */
export function DimensionSwitch<Value extends number | string, Item extends Dimension<Value>>({
  value,
  dimensions,
  onValueChange,
  style,
  itemStyle,
  activeItemStyle,
  itemTextStyle,
  activeItemTextStyle,
}: DimensionSwitchProps<Value, Item>) {
  const looks = useTheme(switchLooks);
  return (
    <View accessibilityRole="tablist" style={[looks.track, style]}>
      {dimensions.map(dimension => {
        const isActive = dimension.value === value;
        const {label, extra} = dimension;
        return (
          <Pressable
            key={dimension.value}
            accessibilityRole="tab"
            accessibilityState={{selected: isActive}}
            accessibilityHint={dimension.helpInfo}
            style={[looks.item, itemStyle, isActive && [looks.activeItem, activeItemStyle]]}
            onPress={() => onValueChange(dimension.value, dimension)}
          >
            <Text style={[looks.text, itemTextStyle, isActive && [looks.activeText, activeItemTextStyle]]}>
              {label}
            </Text>
            {typeof extra === 'function' ? extra(isActive) : extra}
          </Pressable>
        );
      })}
    </View>
  );
}

const switchLooks = (theme: Theme) =>
  StyleSheet.create({
    track: {
      flexDirection: 'row',
      padding: 2,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.grey_2,
    },
    item: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 2,
      paddingVertical: 4,
      borderRadius: theme.border_radius_xs,
    },
    activeItem: webStyle({backgroundColor: theme.white, boxShadow: '0 1px 3px rgba(52, 51, 59, 0.12)'}),
    text: {fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
    activeText: {color: theme.color_brand_primary, fontWeight: theme.font_weight_medium},
  });
