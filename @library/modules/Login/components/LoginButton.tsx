import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Icon, type IconName, Text} from 'vantel';

export type LoginButtonProps = {
  title: string;
  icon?: IconName;
  disabled?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

export const LoginButton = ({title, icon, disabled = false, onPress, containerStyle}: LoginButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={title}
    disabled={disabled}
    style={({pressed}) => [
      styles.button,
      disabled && styles.disabled,
      pressed && styles.pressed,
      containerStyle,
    ]}
    onPress={onPress}
  >
    {icon && <Icon name={icon} size={20} color={colors.white} />}
    <Text style={[styles.title, disabled && styles.faint]}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 6,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.primary_6,
  },
  disabled: {backgroundColor: colors.primary_3},
  pressed: {opacity: 0.8},
  title: {color: colors.white, fontSize: 16},
  faint: {opacity: 0.8},
});
