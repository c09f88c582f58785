import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type Mode<Value> = {
  label: string;
  value: Value;
  /** Beside the label. */
  budget?: ReactNode;
};

export type ModeSwitchProps<Value> = {
  data: readonly Mode<Value>[];
  value: Value;
  /** Not called for a press on the chosen option. */
  onChange: (value: Value, index: number, item: Mode<Value>) => void;
  style?: StyleProp<ViewStyle>;
};

/** A switch between several views of the same thing, with a thumb that slides to the chosen one. */
export function ModeSwitch<Value extends number | string | undefined>({
  data,
  value,
  onChange,
  style,
}: ModeSwitchProps<Value>) {
  const looks = useTheme(switchLooks);
  const width = 100 / data.length;
  const chosen = data.findIndex(item => item.value === value);
  return (
    <View accessibilityRole="tablist" style={[looks.bar, style]}>
      <View style={looks.track}>
        {chosen >= 0 && <View style={[looks.thumb, {width: `${width}%`, left: `${chosen * width}%`}]} />}
        {data.map((item, at) => (
          <Pressable
            key={String(item.value)}
            accessibilityRole="tab"
            aria-selected={at === chosen}
            style={looks.item}
            onPress={() => at !== chosen && onChange(item.value, at, item)}
          >
            <Text style={[looks.label, at === chosen && looks.chosen]}>{item.label}</Text>
            {item.budget}
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const switchLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      height: 30,
      padding: 2.5,
      borderRadius: theme.border_radius_sm,
      backgroundColor: colors.background,
    },
    track: {flex: 1, flexDirection: 'row'},
    thumb: webStyle({
      position: 'absolute',
      top: 0,
      bottom: 0,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.white,
      boxShadow: '0 1px 3px rgba(52, 51, 59, 0.12)',
      transitionProperty: 'left',
      transitionDuration: '200ms',
    }),
    item: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
    label: {
      color: theme.color_text_placeholder,
      fontSize: 12,
      lineHeight: 17,
      fontWeight: theme.font_weight_medium,
    },
    chosen: {color: theme.color_brand_primary},
  });
