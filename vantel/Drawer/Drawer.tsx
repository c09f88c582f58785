import {type ReactNode, useId} from 'react';
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {dialogBox, TitleId} from '../core/dialogBox';
import {Mask} from '../core/Mask';
import {slideFrom, usePresence} from '../core/presence';
import {Portal, type PortalProps} from '../Portal/Portal';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type DrawerProps = {
  visible?: boolean;
  /** The edge that the content slides from. */
  drawerPosition?: 'right' | 'left' | 'top' | 'bottom';
  /** Above the whole app, instead of filling the parent. */
  fullScreen?: boolean;
  maskOpacity?: number;
  maskColor?: string;
  animationDuration?: number;
  /** Removes the content while the drawer is closed. */
  destroyOnClose?: boolean;
  /** The width of a left or right drawer. */
  drawerWidth?: number | Animated.Value;
  /** The height of a top or bottom drawer. */
  drawerHeight?: number | Animated.Value;
  style?: StyleProp<ViewStyle>;
  maskStyle?: StyleProp<ViewStyle>;
  zIndex?: number;
  portalProps?: Partial<PortalProps>;
  className?: string;
  /** The name for screen readers, if the drawer has no `SheetHeader` with a title. */
  'aria-label'?: string;
  onMaskPress?: () => void;
  onAnimationEnd?: (visible: boolean) => void;
  children?: ReactNode;
};

/**
 * A panel that slides in from an edge. Only the page opens and closes it, by `visible`: the mask reports a press and
 * does nothing else.
 */
export const makeDrawer = ({useTheme, classOf}: Kit) =>
  function Drawer({
    visible = false,
    drawerPosition = 'right',
    fullScreen = false,
    maskOpacity = 0.6,
    maskColor,
    animationDuration = 300,
    destroyOnClose = true,
    drawerWidth,
    drawerHeight,
    style,
    maskStyle,
    zIndex,
    portalProps,
    className,
    'aria-label': label = '请选择',
    onMaskPress,
    onAnimationEnd,
    children,
  }: DrawerProps) {
    const looks = useTheme(drawerLooks);
    const titleId = useId();
    const {progress, isPresent} = usePresence(visible, animationDuration, onAnimationEnd);
    if (!isPresent && destroyOnClose) return null;

    const size =
      drawerPosition === 'top' || drawerPosition === 'bottom' ? {height: drawerHeight} : {width: drawerWidth};
    const drawer = (
      <View
        style={[
          classOf('drawer', className),
          looks.frame,
          !fullScreen && looks.inPlace,
          !isPresent && looks.hidden,
        ]}
      >
        <Mask
          testID="DrawerMask"
          isOpen={visible}
          progress={progress}
          opacity={maskOpacity}
          color={maskColor}
          style={[classOf('drawer-mask'), maskStyle]}
          onPress={onMaskPress}
        />
        <Animated.View
          {...dialogBox({titleId, label})}
          style={[
            classOf('drawer-content'),
            looks.content,
            looks[drawerPosition],
            size,
            style,
            slideFrom(drawerPosition, progress),
            // A drawer that is closing takes no presses, such as a second tap on its confirm button.
            !visible && looks.leaving,
          ]}
        >
          <TitleId value={titleId}>{children}</TitleId>
        </Animated.View>
      </View>
    );
    if (!fullScreen) return drawer;
    return (
      <Portal zIndex={zIndex} {...portalProps} isHide={!isPresent}>
        {drawer}
      </Portal>
    );
  };

const drawerLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: webStyle({
      ...StyleSheet.absoluteFillObject,
      // Not `hidden`: the browser would scroll that to a field that takes the cursor while the panel slides.
      overflow: 'clip',
      // A finger scrolls the lists within, never the page below.
      touchAction: 'none',
      pointerEvents: 'box-none',
    }),
    inPlace: {zIndex: 100},
    hidden: {display: 'none'},
    content: {
      position: 'absolute',
      maxWidth: '100%',
      maxHeight: '100%',
      backgroundColor: theme.color_bg_white,
    },
    leaving: {pointerEvents: 'none'},
    right: {top: 0, bottom: 0, right: 0},
    left: {top: 0, bottom: 0, left: 0},
    top: {left: 0, right: 0, top: 0},
    bottom: {left: 0, right: 0, bottom: 0},
  });
