import {useEffect, useRef, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {Text} from '../basics/Text';
import type {IconName} from '../Icon/iconSet';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type ToastType = 'info' | 'success' | 'error' | 'loading';

export type ToastViewProps = {
  className?: string;
  type: ToastType;
  content?: string;
  /** Milliseconds after which the box disappears; with 0 or less it stays until it is removed. */
  duration?: number;
  useIcon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
  onAnimationStart?: () => void;
  onAnimationEnd?: () => void;
};

const icons: Record<ToastType, IconName> = {
  info: 'attention-outline',
  success: 'check-outline',
  error: 'close-outline',
  loading: 'loading-part',
};

const FADE = 200;

export const makeToastView = ({useTheme, Icon, classOf}: Kit) =>
  function ToastView(props: ToastViewProps) {
    const {type, content, useIcon = true, containerStyle, contentStyle, className} = props;
    const looks = useTheme(toastLooks);
    const [opacity] = useState(() => new Animated.Value(0));
    const firstProps = useRef(props);

    useEffect(() => {
      const {onAnimationStart, onAnimationEnd, duration = 800} = firstProps.current;
      const passing = duration > 0;
      const fade = (toValue: number) =>
        Animated.timing(opacity, {toValue, duration: FADE, useNativeDriver: false});
      const timeline = Animated.sequence([
        fade(1),
        Animated.delay(Math.max(0, duration)),
        ...(passing ? [fade(0)] : []),
      ]);
      onAnimationStart?.();
      timeline.start(() => {
        if (passing) onAnimationEnd?.();
      });
      return () => timeline.stop();
    }, [opacity]);

    const size = !content ? looks.iconOnly : useIcon ? looks.textWithIcon : looks.textOnly;
    return (
      <View style={[classOf('toast', className), looks.screen, containerStyle]} accessibilityRole="alert">
        <Animated.View style={[classOf('toast-content'), looks.box, size, {opacity}]}>
          {useIcon && <Icon name={icons[type]} size={28} color="#FFFFFF" style={classOf('toast-icon')} />}
          {!!content && (
            <Text style={[classOf('toast-text'), looks.text, useIcon && looks.belowIcon, contentStyle]}>
              {content}
            </Text>
          )}
        </Animated.View>
      </View>
    );
  };

const toastLooks = (theme: Theme) =>
  StyleSheet.create({
    screen: {...StyleSheet.absoluteFillObject, zIndex: 999, alignItems: 'center', justifyContent: 'center'},
    box: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: theme.border_radius_lg,
      backgroundColor: 'rgba(0, 0, 0, 0.8)',
    },
    iconOnly: {padding: 16},
    textWithIcon: {minWidth: 110, maxWidth: 249, padding: 16},
    textOnly: {maxWidth: 180, paddingHorizontal: 16, paddingVertical: 12},
    text: {
      // Breaks words that are longer than the box.
      maxWidth: '100%',
      color: theme.color_text_white,
      fontSize: theme.font_size_base,
      fontWeight: theme.font_weight_regular,
      lineHeight: theme.line_height_base,
      textAlign: 'center',
    },
    belowIcon: {marginTop: 6},
  });
