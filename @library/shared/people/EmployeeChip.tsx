import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';
import {EmployeeAvatar, type EmployeeAvatarProps} from './EmployeeAvatar';

export type EmployeeChipProps = Omit<EmployeeAvatarProps, 'style'> & {
  name: string;
  /** Makes the chip a button with an arrow. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A person in a line of text: picture and name. */
export function EmployeeChip({name, onPress, style, size = 18, ...avatar}: EmployeeChipProps) {
  const looks = useTheme(chipLooks);
  const content = (
    <>
      <EmployeeAvatar {...avatar} size={size} style={looks.avatar} />
      <Text style={looks.name} numberOfLines={1}>
        {name}
      </Text>
      {onPress && <Icon name="right" size={12} color={looks.arrow.color} />}
    </>
  );
  if (!onPress) return <View style={[looks.chip, style]}>{content}</View>;
  return (
    <Pressable accessibilityRole="button" style={[looks.chip, style]} onPress={onPress}>
      {content}
    </Pressable>
  );
}

const chipLooks = (theme: Theme) =>
  StyleSheet.create({
    chip: {flexDirection: 'row', alignItems: 'center', maxWidth: 116},
    avatar: {flexShrink: 0, marginRight: 4},
    name: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_h5,
      lineHeight: theme.line_height_h5,
    },
    arrow: {color: theme.color_text_placeholder},
  });
