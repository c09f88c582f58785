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
import {elementOf} from '@platform/webStyle';
import {Text} from '../basics/Text';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type SwipeAction = {
  text?: string;
  icon?: ReactNode;
  /** Of an icon without a text. */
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
  /** How far the row's content stands to the right. */
  shift: Animated.Value;
  /** The row doesn't open to this side. */
  isLocked: boolean;
  /** Somebody comes with the keyboard, or leaves. */
  onReached: (isHere: boolean) => void;
};

/** The buttons of one side, which grow together as it is uncovered. */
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
                accessibilityRole="button"
                disabled={isLocked || !onPress}
                activeOpacity={0.7}
                style={[looks.button, style]}
                onPress={onPress}
                // After a tap the focus is here, too, and may come back when a question is answered.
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
