import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Icon, type IconName, Text} from 'vantel';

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
    {icon && <Icon name={icon} size={20} color="#FFFFFF" />}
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
    backgroundColor: '#4C2FFB',
  },
  disabled: {backgroundColor: '#AEA0FD'},
  pressed: {opacity: 0.8},
  title: {color: '#FFFFFF', fontSize: 16},
  faint: {opacity: 0.8},
});
