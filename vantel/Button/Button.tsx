import {cloneElement, isValidElement, type ReactNode, useState} from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import {buttonLook, type ButtonSize, type ButtonStatus, type ButtonType} from './buttonLooks';
import type {Kit} from '../core/kit';

export type ButtonProps = {
  className?: string;
  /** The label's class. */
  textClassName?: string;
  title?: string;
  /** A single element replaces the label. */
  children?: ReactNode;
  type?: ButtonType;
  status?: ButtonStatus;
  size?: ButtonSize;
  disabled?: boolean;
  loading?: boolean;
  /** Draws the button as if it were pressed. */
  checked?: boolean;
  /** The opacity of the content while the button is pressed. */
  activeOpacity?: number;
  /** The background while pressed. */
  underlayColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  onPress?: (event: GestureResponderEvent) => void;
};

/** The differences between the versions of the kit. */
type BusyLook = {
  size?: number;
  /** Shows the loading icon before an element, too, and keeps the colours meanwhile. */
  isWithElement?: boolean;
};

export const makeButton = (
  {useTheme, Icon, classOf}: Kit,
  {size: busySize = 12, isWithElement = false}: BusyLook = {},
) =>
  function Button({
    title,
    children,
    type = 'normal',
    status = 'primary',
    size = 'md',
    disabled = false,
    loading = false,
    checked = false,
    activeOpacity = 0.2,
    underlayColor,
    style,
    textStyle,
    testID,
    onPress,
    className,
    textClassName,
  }: ButtonProps) {
    const theme = useTheme(all => all);
    const [isPressed, setPressed] = useState(false);
    const isOff = disabled || (loading && !isWithElement);
    const look = buttonLook(theme, {type, status, size, isOff});
    const faded = isPressed && {opacity: activeOpacity};
    const isDown = isPressed || checked;
    const label = [look.label, isDown && {color: look.pressedLabel}, textStyle];
    const own = isValidElement<{style?: StyleProp<ViewStyle>}>(children)
      ? faded
        ? cloneElement(children, {style: [children.props.style, faded]})
        : children
      : undefined;

    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        testID={testID}
        disabled={disabled || loading}
        style={[
          classOf('button', className),
          look.wrapper,
          style,
          isDown && {backgroundColor: underlayColor ?? look.pressed},
        ]}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        onPress={onPress}
      >
        {loading && (!own || isWithElement) && (
          <Icon
            name="loading-part"
            size={busySize}
            color={StyleSheet.flatten(label)?.color as string}
            style={styles.loading}
          />
        )}
        {own ?? (
          <Text style={[classOf('button-text', textClassName), label, faded]} numberOfLines={1}>
            {title}
          </Text>
        )}
      </Pressable>
    );
  };

const styles = StyleSheet.create({loading: {marginRight: 6}});
