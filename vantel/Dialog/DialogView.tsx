import {type ReactNode, useEffect, useId, useRef, useState} from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import {isSecondTap, isTap} from '@platform/touch';
import {webStyle} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import {dialogBox} from '../core/dialogBox';
import {moveTo} from '../core/motion';
import {useCover} from '../core/useCover';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type DialogOperationNode = {
  text: string;
  style?: 'default' | 'confirm' | 'cancel' | (string & {});
  onPress?: () => void;
  /** A press doesn't close the dialog. The code that has opened it does so. */
  staysOpen?: boolean;
  /** Called when the dialog has faded out. */
  onDisappear?: () => void;
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

export type DialogViewProps = {
  title?: ReactNode;
  content?: ReactNode;
  size?: 'md' | 'lg' | (string & {});
  operationDirection?: 'row' | (string & {});
  operationNodes?: readonly DialogOperationNode[];
  /** The back key closes the dialog without an answer. By default it does so only where there is none to give. */
  closesOnBack?: boolean;
  /** A press beside the dialog closes it without an answer. */
  closesOnMaskPress?: boolean;
  onAnimationStart?: () => void;
  onAnimationEnd?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

const FADE = 200;
const widths: Record<string, number> = {md: 255, lg: 300};
const isText = (node: ReactNode) => node === undefined || node === null || typeof node !== 'object';

/** Whether the only button does nothing but close the dialog. */
const isNotice = ([button, ...others]: readonly DialogOperationNode[]) =>
  !!button && others.length === 0 && !button.onPress && !button.onDisappear;

/** A dialog's box over its mask. Only the first press on a button counts, because it closes the dialog. */
export const makeDialogView = (
  {useTheme}: Kit,
  /** The style of buttons that name none. */
  plainStyle?: DialogOperationNode['style'],
) =>
  function DialogView({
    title,
    content,
    size = 'md',
    operationDirection = 'row',
    operationNodes = [],
    closesOnBack = isNotice(operationNodes),
    closesOnMaskPress = false,
    onAnimationStart,
    onAnimationEnd,
    containerStyle,
  }: DialogViewProps) {
    const looks = useTheme(dialogLooks);
    const [opacity] = useState(() => new Animated.Value(0));
    const [scale] = useState(() => new Animated.Value(1.2));
    const isLeaving = useRef(false);
    const openedAt = useRef(0);
    const screen = useRef<View>(null);
    const titleId = useId();
    const {height} = useWindowDimensions();

    useEffect(() => {
      openedAt.current = performance.now();
      void moveTo(opacity, 1, {duration: FADE});
      void moveTo(scale, 1, {duration: FADE});
      return () => {
        opacity.stopAnimation();
        scale.stopAnimation();
      };
    }, [opacity, scale]);

    const leave = async (node?: DialogOperationNode) => {
      void moveTo(scale, 1.1, {duration: FADE});
      if (!(await moveTo(opacity, 0, {duration: FADE}))) return;
      try {
        node?.onDisappear?.();
      } finally {
        onAnimationEnd?.();
      }
    };

    const press = (node: DialogOperationNode, event: GestureResponderEvent) => {
      if (isLeaving.current) return;
      // A double tap on the button that opened the dialog must not press one of the dialog's buttons unread.
      if (isTap(event) && isSecondTap(openedAt.current)) return;
      if (node.staysOpen) return node.onPress?.();
      isLeaving.current = true;
      // If an action fails, the dialog must close all the same: it takes no more presses, and would block the page.
      try {
        onAnimationStart?.();
        node.onPress?.();
      } finally {
        void leave(node);
      }
    };

    const close = () => {
      if (isLeaving.current) return;
      isLeaving.current = true;
      void leave();
    };
    useCover(true, screen, closesOnBack ? close : undefined);

    const heading = isText(title) ? !!title && <Text style={looks.title}>{title}</Text> : title;
    const body = isText(content) ? (
      <ScrollView style={[looks.body, {maxHeight: height / 2}, !title && looks.bodyAlone]}>
        <Text style={looks.text}>{content}</Text>
      </ScrollView>
    ) : (
      content
    );
    const isRow = operationDirection === 'row';
    return (
      <Animated.View ref={screen} style={[looks.screen, {opacity}, containerStyle]}>
        {closesOnMaskPress && (
          <Pressable
            aria-hidden
            focusable={false}
            testID="dialog-mask"
            style={StyleSheet.absoluteFill}
            onPress={close}
          />
        )}
        <Animated.View
          {...dialogBox({titleId})}
          style={[looks.box, {width: widths[size] ?? widths['md'], transform: [{scale}]}]}
        >
          <View id={titleId} style={looks.name}>
            {heading || body}
          </View>
          {heading && body}
          <View style={isRow ? looks.row : looks.column}>
            {operationNodes.map((node, at) => (
              <Pressable
                key={`${at}_${node.text}`}
                accessibilityRole="button"
                style={[
                  looks.button,
                  isRow ? looks.buttonInRow : looks.buttonInColumn,
                  isRow && at > 0 && looks.laterInRow,
                  node.buttonStyle,
                ]}
                onPress={event => press(node, event)}
              >
                <Text style={[looks.label, labelLook(looks, node.style ?? plainStyle), node.textStyle]}>
                  {node.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </Animated.View>
      </Animated.View>
    );
  };

const labelLook = (looks: ReturnType<typeof dialogLooks>, style?: string) =>
  style === 'cancel' ? looks.cancel : (style === 'default' || style === 'confirm') && looks.confirm;

const dialogLooks = (theme: Theme) =>
  StyleSheet.create({
    screen: {
      ...StyleSheet.absoluteFillObject,
      zIndex: 999,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.3)',
    },
    // On a low screen the text has less room, not the buttons.
    box: {maxHeight: '100%', borderRadius: theme.border_radius_lg, backgroundColor: theme.color_bg_white},
    // Without a box of its own, so that a long text shrinks on a low screen.
    name: webStyle({display: 'contents'}),
    title: {
      paddingTop: 20,
      paddingHorizontal: 16,
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: 'bold',
      textAlign: 'center',
    },
    body: {flexGrow: 0, flexShrink: 1, marginBottom: 20, paddingHorizontal: 16},
    bodyAlone: {marginTop: 12},
    text: {paddingTop: 8, color: theme.color_text_content, fontSize: 14, lineHeight: 22, textAlign: 'center'},
    row: {flexDirection: 'row', height: 44, borderTopWidth: 0.5, borderColor: theme.color_divider_line},
    column: {},
    button: {
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderColor: theme.color_divider_line,
    },
    buttonInRow: {flex: 1, height: '100%'},
    laterInRow: {borderLeftWidth: StyleSheet.hairlineWidth},
    buttonInColumn: {borderTopWidth: StyleSheet.hairlineWidth},
    label: {color: theme.color_text_base, fontSize: 16, lineHeight: 24, textAlign: 'center'},
    confirm: {color: theme.color_brand_primary},
    cancel: {color: theme.color_text_placeholder},
  });
