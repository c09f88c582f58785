import {safeArea} from '@platform/safeArea';
import {type ReactNode, useRef, useState} from 'react';
import {Pressable, ScrollView, type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';
import {Text} from '../basics/Text';
import {Portal} from '../Portal/Portal';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type ActionSheetOption = {
  text?: string;
  subText?: string;
  textStyle?: StyleProp<TextStyle>;
  subTextStyle?: StyleProp<TextStyle>;
  /** Only its look: the option can still be pressed. */
  disabled?: boolean;
  /** Marked with a check in "picker" mode. */
  selected?: boolean;
  /** Drawn in place of the row. */
  node?: ReactNode;
};

export type ActionSheetProps<Option extends ActionSheetOption = ActionSheetOption> = {
  visible?: boolean;
  title?: string;
  leftNode?: ReactNode;
  rightNode?: ReactNode;
  showCloseButton?: boolean;
  options?: readonly Option[];
  optionMode?: 'normal' | 'picker';
  /** In place of the options. */
  children?: ReactNode;
  /** Without it there is no row to cancel. */
  cancelText?: string;
  cancelStyle?: StyleProp<TextStyle>;
  zIndex?: number;
  onChange?: (text: string, at: number, option: Option) => void;
  onCancel?: () => void;
  onClose?: () => void;
  onMaskPress?: () => void;
  onVisibleChange?: (visible: boolean) => void;
};

export type ActionSheetPanelProps<Option extends ActionSheetOption = ActionSheetOption> =
  ActionSheetProps<Option> & {
    /** The sheet was added to the layer by a call: it is open from the start and closes itself. */
    isFunctionCall?: boolean;
    /** Takes the sheet off its layer when it has slid out. */
    remove?: () => void;
  };

const LIST_HEIGHT = 464;

export function makeActionSheetPanel({useTheme, Icon, Drawer, Placeholder}: Kit<'Drawer' | 'Placeholder'>) {
  function ActionSheetPanel<Option extends ActionSheetOption>({
    visible = false,
    isFunctionCall = false,
    remove,
    title,
    leftNode,
    rightNode,
    showCloseButton = false,
    options = [],
    optionMode = 'normal',
    children,
    cancelText,
    cancelStyle,
    zIndex,
    onChange,
    onCancel,
    onClose,
    onMaskPress,
    onVisibleChange,
  }: ActionSheetPanelProps<Option>) {
    const looks = useTheme(sheetLooks);
    const [isLeaving, setLeaving] = useState(false);
    const leave = useRef(remove);
    const isOpen = isFunctionCall ? !isLeaving : visible;

    /** The first press counts: the sheet closes, then its owner hears of it. */
    const pressed = (tell?: () => void) => () => {
      if (!isOpen) return;
      if (isFunctionCall) {
        // A screen that adds the panel itself leaves its handle here, where the next sheet's would replace it.
        const {INSTANCE_ID, PORTAL_NAME} = ActionSheetPanel;
        leave.current ??= () => Portal.remove(INSTANCE_ID, PORTAL_NAME);
        setLeaving(true);
        onVisibleChange?.(false);
      }
      tell?.();
    };

    const row = (option: Option, at: number) => {
      const {text, subText, textStyle, subTextStyle, disabled, selected, node} = option;
      if (node) return <View key={at}>{node}</View>;
      if (!text) return null;
      const isPicker = optionMode === 'picker';
      return (
        <Pressable
          key={at}
          accessibilityRole="button"
          style={[looks.row, isPicker && looks.pickerRow]}
          onPress={pressed(() => onChange?.(text, at, option))}
        >
          <View style={[looks.texts, isPicker && looks.pickerTexts]}>
            <Text style={[looks.text, disabled && looks.disabled, textStyle]}>{text}</Text>
            {!!subText && (
              <Text style={[looks.subText, disabled && looks.disabled, subTextStyle]}>{subText}</Text>
            )}
          </View>
          {isPicker && selected && <Icon name="check" size={20} color={looks.check.color} />}
        </Pressable>
      );
    };

    const content =
      children ??
      (options.length === 0 ? (
        <Placeholder type="empty" title="暂无可选项" style={looks.empty} />
      ) : (
        <ScrollView style={looks.list}>{options.map(row)}</ScrollView>
      ));

    return (
      <Drawer
        visible={isOpen}
        drawerPosition="bottom"
        fullScreen={!isFunctionCall}
        zIndex={zIndex}
        style={looks.sheet}
        onMaskPress={pressed(onMaskPress)}
        onAnimationEnd={isShown => !isShown && leave.current?.()}
      >
        {!!title && (
          <View style={looks.header}>
            <View style={looks.side}>{!showCloseButton && leftNode}</View>
            <Text style={looks.title} numberOfLines={1}>
              {title}
            </Text>
            <View style={[looks.side, looks.rightSide]}>
              {showCloseButton ? (
                <Pressable testID="ActionSheetCloseIcon" hitSlop={12} onPress={pressed(onClose)}>
                  <Icon name="close" size={20} />
                </Pressable>
              ) : (
                rightNode
              )}
            </View>
          </View>
        )}
        {content}
        {!!cancelText && (
          <>
            <View style={looks.gap} />
            <Pressable accessibilityRole="button" style={looks.row} onPress={pressed(onCancel)}>
              <Text style={[looks.text, cancelStyle]}>{cancelText}</Text>
            </Pressable>
          </>
        )}
        <View style={{height: safeArea.bottom}} />
      </Drawer>
    );
  }

  /** The handle of the sheet that was opened last by a call. */
  ActionSheetPanel.INSTANCE_ID = -1;
  ActionSheetPanel.PORTAL_NAME = '';
  return ActionSheetPanel;
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {borderTopLeftRadius: theme.border_radius_xl, borderTopRightRadius: theme.border_radius_xl},
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 52,
      paddingHorizontal: 16,
      borderBottomWidth: 0.5,
      borderColor: theme.color_divider_line,
    },
    side: {minWidth: 48},
    rightSide: {alignItems: 'flex-end'},
    title: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
    },
    empty: {flex: undefined, paddingVertical: theme.margin_lg},
    list: {flexGrow: 0, flexShrink: 1, maxHeight: LIST_HEIGHT},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 52,
      paddingHorizontal: 16,
      paddingVertical: 12,
    },
    pickerRow: {justifyContent: 'space-between'},
    texts: {flexShrink: 1, alignItems: 'center'},
    pickerTexts: {alignItems: 'flex-start'},
    text: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
    },
    subText: {
      marginTop: 2,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
    disabled: {color: theme.color_text_disabled},
    check: {color: theme.color_brand_primary},
    gap: {height: 8, backgroundColor: theme.color_bg_base},
  });
