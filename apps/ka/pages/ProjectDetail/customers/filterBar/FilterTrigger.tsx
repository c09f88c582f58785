import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';

type FilterTriggerProps = {
  label: string;
  /** The filter's name for screen readers. */
  name: string;
  isSet: boolean;
  isOpen: boolean;
  /** The number of filters that are set. */
  count?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** The button of a filter above the customers, coloured while the filter is set. */
export function FilterTrigger({label, name, isSet, isOpen, count = 0, style, onPress}: FilterTriggerProps) {
  const looks = useTheme(triggerLooks);
  const {color} = isSet ? looks.active : looks.idle;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${name}：${label}`}
      style={[looks.trigger, style]}
      onPress={onPress}
    >
      <Text numberOfLines={1} ellipsizeMode="head" style={[looks.label, {color}]}>
        {label}
      </Text>
      {count > 0 && <CountBadge count={count} />}
      <Icon name={isOpen ? 'up' : 'down'} size={12} color={color} />
    </Pressable>
  );
}

export function CountBadge({count}: {count: number}) {
  const looks = useTheme(triggerLooks);
  return (
    <View style={looks.badge}>
      <Text style={looks.count}>{count}</Text>
    </View>
  );
}

const triggerLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    trigger: {flexDirection: 'row', alignItems: 'center', gap: 2, height: 40},
    label: {flexShrink: 1, ...fonts.h6},
    badge: {
      alignItems: 'center',
      minWidth: 16,
      paddingHorizontal: 4,
      borderRadius: 8,
      backgroundColor: theme.color_brand_primary,
    },
    count: {color: theme.color_text_white, fontSize: 11, lineHeight: 16},
  }),
  idle: {color: theme.color_text_title},
  active: {color: theme.color_brand_primary},
});
