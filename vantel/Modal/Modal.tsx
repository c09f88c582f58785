import type {ReactNode} from 'react';
import {Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import {dialogBox} from '../core/dialogBox';
import {Mask} from '../core/Mask';
import {slideFrom, usePresence} from '../core/presence';
import {Portal, type PortalProps} from '../Portal/Portal';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

const edges = {
  'slide-top': 'top',
  'slide-right': 'right',
  'slide-bottom': 'bottom',
  'slide-left': 'left',
} as const;

export type ModalProps = {
  className?: string;
  visible?: boolean;
  animationType?: 'fade' | 'scale' | keyof typeof edges;
  animationDuration?: number;
  maskOpacity?: number;
  maskColor?: string;
  maskStyle?: StyleProp<ViewStyle>;
  /** The size at which the animation "scale" begins and ends. */
  contentScale?: number;
  /** The size and place of the content. */
  style?: StyleProp<ViewStyle>;
  onMaskPress?: () => void;
  onAnimationEnd?: (visible: boolean) => void;
  zIndex?: number;
  portalProps?: Partial<PortalProps>;
  /** Shown on a small card if there are no `children`. */
  title?: string;
  description?: string;
  /** The name for screen readers, if the children have a title of their own. */
  'aria-label'?: string;
  children?: ReactNode;
};

/** The styles of the content's box and of the small card. */
export type ModalLooks = {box?: ViewStyle; card: ViewStyle; title: TextStyle; description: TextStyle};

/**
 * Content above the whole app. Only the page shows and hides it, by `visible`: the mask reports a press and does
 * nothing else.
 */
export function makeModal(
  {useTheme, classOf}: Kit,
  useLooks: () => ModalLooks = () => useTheme(contentLooks),
) {
  function ModalContent({title, description}: Pick<ModalProps, 'title' | 'description'>) {
    const looks = useLooks();
    return (
      <View style={[classOf('modal-content-container'), looks.card]}>
        <Text style={[classOf('modal-title'), looks.title]}>{title}</Text>
        {!!description && (
          <Text style={[classOf('modal-description'), looks.description]}>{description}</Text>
        )}
      </View>
    );
  }

  return function Modal({
    visible = false,
    animationType = 'fade',
    animationDuration = 500,
    maskOpacity = 0.5,
    maskColor,
    maskStyle,
    contentScale = 1.2,
    style,
    onMaskPress,
    onAnimationEnd,
    zIndex,
    portalProps,
    title,
    description,
    children,
    className,
    'aria-label': label = title,
  }: ModalProps) {
    const {box} = useLooks();
    const {progress, isPresent} = usePresence(visible, animationDuration, onAnimationEnd);
    if (!isPresent) return null;

    const edge = animationType in edges ? edges[animationType as keyof typeof edges] : undefined;
    const scale = progress.interpolate({inputRange: [0, 1], outputRange: [contentScale, 1]});
    const entrance = !edge && [{opacity: progress}, animationType === 'scale' && {transform: [{scale}]}];
    return (
      <Portal zIndex={zIndex} {...portalProps}>
        <View style={[classOf('modal', className), styles.screen]}>
          <Mask
            isOpen={visible}
            progress={progress}
            opacity={maskOpacity}
            color={maskColor}
            style={[classOf('modal-mask'), maskStyle]}
            onPress={onMaskPress}
          />
          {/* As large as the screen, so that content of any size begins beyond the edge. */}
          <Animated.View style={[styles.stage, edge && slideFrom(edge, progress)]}>
            <Animated.View
              {...dialogBox({label})}
              style={[classOf('modal-content'), box, style, entrance, !visible && styles.leaving]}
            >
              {children ?? <ModalContent title={title} description={description} />}
            </Animated.View>
          </Animated.View>
        </View>
      </Portal>
    );
  };
}

const styles = StyleSheet.create({
  screen: webStyle({...StyleSheet.absoluteFillObject, overflow: 'clip', pointerEvents: 'box-none'}),
  stage: {
    ...StyleSheet.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  leaving: {pointerEvents: 'none'},
});

const contentLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      minWidth: 255,
      maxWidth: 300,
      padding: 20,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
    },
    description: {
      marginTop: 8,
      color: theme.color_text_content,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      textAlign: 'center',
    },
  });
