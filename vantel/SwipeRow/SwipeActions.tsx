import type {ReactNode} from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {elementOf} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type SwipeAction = {
  text?: string;
  icon?: ReactNode;
  /** The name for screen readers, for an icon without a text. */
  accessibilityLabel?: string;
  width?: number;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textProps?: TextProps;
};

const DEFAULT_WIDTH = 75;

export const widthOf = (actions: readonly SwipeAction[]): number =>
  actions.reduce((sum, {width = DEFAULT_WIDTH}) => sum + width, 0);

export type SwipeActionsProps = {
  side: 'left' | 'right';
  actions: readonly SwipeAction[];
  /** How far the row's content is moved to the right. */
  shift: Animated.Value;
  /** The row can't be opened to this side. */
  isLocked: boolean;
  /** Gets `true` when the keyboard's focus reaches the buttons, and `false` when it leaves them. */
  onReached: (isHere: boolean) => void;
};

/** The buttons of one side. They grow together while the row is opened. */
export const makeSwipeActions = ({useTheme}: Kit) =>
  function SwipeActions({side, actions, shift, isLocked, onReached}: SwipeActionsProps) {
    const looks = useTheme(actionLooks);
    const full = widthOf(actions);
    if (full === 0) return null;
    const grown = (width: number) =>
      side === 'left'
        ? shift.interpolate({inputRange: [0, full], outputRange: [0, width], extrapolateLeft: 'clamp'})
        : shift.interpolate({inputRange: [-full, 0], outputRange: [width, 0], extrapolateRight: 'clamp'});
    return (
      <View style={[looks.buttonContainer, {[side]: 0}]}>
        {actions.map(
          ({text, icon, width = DEFAULT_WIDTH, onPress, style, textStyle, textProps, ...name}, at) => (
            <Animated.View key={text ?? at} style={{width: grown(width)}}>
              <TouchableOpacity
                {...name}
                accessibilityRole={onPress && 'button'}
                disabled={isLocked || !onPress}
                activeOpacity={0.7}
                style={[looks.button, style]}
                onPress={onPress}
                // Only the keyboard's focus counts. A tap also sets the focus, which may return here when a dialog
                // closes.
                onFocus={({target}) =>
                  elementOf<Element>(target).matches(':focus-visible') && onReached(true)
                }
                onBlur={() => onReached(false)}
              >
                {icon}
                {text ? (
                  <Text numberOfLines={1} {...textProps} style={[looks.text, textStyle]}>
                    {text}
                  </Text>
                ) : null}
              </TouchableOpacity>
            </Animated.View>
          ),
        )}
      </View>
    );
  };

const actionLooks = (theme: Theme) =>
  StyleSheet.create({
    buttonContainer: {position: 'absolute', top: 0, bottom: 0, flexDirection: 'row'},
    button: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: theme.color_brand_primary,
    },
    text: {
      color: theme.color_text_white,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
  });
