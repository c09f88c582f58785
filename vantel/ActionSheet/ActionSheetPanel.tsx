import {safeBottom} from '@platform/screen/safeArea';
import {type ReactNode, useRef, useState} from 'react';
import {Pressable, ScrollView, type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';
import {Text} from '../basics/Text';
import {TextNode} from '../core/children';
import {Portal} from '../Portal/Portal';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type ActionSheetOption = {
  text?: string;
  /** Identifies the option in `value`; without it, its text does. */
  key?: unknown;
  subText?: string;
  textStyle?: StyleProp<TextStyle>;
  subTextStyle?: StyleProp<TextStyle>;
  /** Draws the option faintly. It can still be pressed. */
  disabled?: boolean;
  /** Marked with a check in "picker" mode. */
  selected?: boolean;
  /** Replaces the row. */
  node?: ReactNode;
};

export type ActionSheetProps<Option extends ActionSheetOption = ActionSheetOption> = {
  visible?: boolean;
  title?: string;
  /** Stands below the title. */
  description?: string;
  leftNode?: ReactNode;
  rightNode?: ReactNode;
  showCloseButton?: boolean;
  options?: readonly Option[];
  optionMode?: 'normal' | 'picker';
  /** The `key` or the text of the chosen option. */
  value?: unknown;
  /** The greatest height of the options, which then scroll. */
  maxHeight?: number;
  /** Replaces the options. */
  children?: ReactNode;
  /** Without it there is no row that cancels. */
  cancelText?: string;
  cancelStyle?: StyleProp<TextStyle>;
  className?: string;
  zIndex?: number;
  onChange?: (text: string, at: number, option: Option) => void;
  onCancel?: () => void;
  onClose?: () => void;
  onMaskPress?: () => void;
  onVisibleChange?: (visible: boolean) => void;
};

export type ActionSheetPanelProps<Option extends ActionSheetOption = ActionSheetOption> =
  ActionSheetProps<Option> & {
    /** The sheet was opened by a function, not by a component: it is open from the start and closes itself. */
    isFunctionCall?: boolean;
    /** Removes the sheet from its layer when it has slid out. */
    remove?: () => void;
  };

const LIST_HEIGHT = 464;

/** The differences between the versions of the kit. */
export type SheetLook = {
  /** Keeps the left node when there is a cross that closes the sheet. */
  keepsLeftNode?: boolean;
};

export function makeActionSheetPanel(
  {useTheme, classOf, Icon, Drawer, Placeholder}: Kit<'Drawer' | 'Placeholder'>,
  {keepsLeftNode = false}: SheetLook = {},
) {
  function ActionSheetPanel<Option extends ActionSheetOption>({
    visible = false,
    isFunctionCall = false,
    remove,
    title,
    description,
    leftNode,
    rightNode,
    showCloseButton = false,
    options = [],
    optionMode = 'normal',
    value,
    maxHeight = LIST_HEIGHT,
    children,
    cancelText,
    cancelStyle,
    className,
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

    /** Only the first press counts: it closes the sheet, then calls the option's function. */
    const pressed = (tell?: () => void) => () => {
      if (!isOpen) return;
      if (isFunctionCall) {
        // A page may add the panel itself. It then has stored the panel's handle here, and the next sheet would replace
        // it.
        const {INSTANCE_ID, PORTAL_NAME} = ActionSheetPanel;
        leave.current ??= () => Portal.remove(INSTANCE_ID, PORTAL_NAME);
        setLeaving(true);
        onVisibleChange?.(false);
      }
      tell?.();
    };

    const row = (option: Option, at: number) => {
      const {text, subText, textStyle, subTextStyle, disabled, key, selected, node} = option;
      if (node) return <View key={at}>{node}</View>;
      if (!text) return null;
      const isPicker = optionMode === 'picker';
      const isChosen = selected || (value !== undefined && (value === key || value === text));
      return (
        <Pressable
          key={at}
          accessibilityRole="button"
          style={[
            classOf(isPicker ? 'action-sheet-picker' : 'action-sheet-option'),
            looks.row,
            isPicker && looks.pickerRow,
            at < options.length - 1 && looks.ruled,
          ]}
          onPress={pressed(() => onChange?.(text, at, option))}
        >
          <View style={[looks.texts, isPicker && looks.pickerTexts]}>
            <Text
              style={[
                classOf('action-sheet-option-text'),
                looks.text,
                isChosen && looks.chosen,
                disabled && looks.disabled,
                textStyle,
              ]}
            >
              {text}
            </Text>
            {!!subText && (
              <Text style={[looks.subText, disabled && looks.disabled, subTextStyle]}>{subText}</Text>
            )}
          </View>
          {isPicker && isChosen && <Icon name="check" size={20} color={looks.check.color} />}
        </Pressable>
      );
    };

    const content =
      children ??
      (options.length === 0 ? (
        <Placeholder type="empty" title="暂无可选项" style={looks.empty} />
      ) : (
        <ScrollView style={[classOf('action-sheet-content'), looks.list, {maxHeight}]}>
          {options.map(row)}
        </ScrollView>
      ));

    return (
      <Drawer
        aria-label={title}
        className={className}
        visible={isOpen}
        drawerPosition="bottom"
        fullScreen={!isFunctionCall}
        zIndex={zIndex}
        style={looks.sheet}
        onMaskPress={pressed(onMaskPress)}
        onAnimationEnd={isShown => !isShown && leave.current?.()}
      >
        {!!title && (
          <View style={[classOf('action-sheet-header'), looks.header]}>
            <View style={looks.side}>
              <TextNode style={looks.text}>{(keepsLeftNode || !showCloseButton) && leftNode}</TextNode>
            </View>
            <View style={looks.titles}>
              <Text style={[classOf('action-sheet-title-text'), looks.title]} numberOfLines={1}>
                {title}
              </Text>
              {!!description && (
                <Text style={[classOf('action-sheet-title-description'), looks.subText]} numberOfLines={1}>
                  {description}
                </Text>
              )}
            </View>
            <View style={[looks.side, looks.rightSide]}>
              {showCloseButton ? (
                <Pressable
                  testID="ActionSheetCloseIcon"
                  accessibilityRole="button"
                  accessibilityLabel="关闭"
                  hitSlop={12}
                  onPress={pressed(onClose)}
                >
                  <Icon name="close" size={20} />
                </Pressable>
              ) : (
                <TextNode style={looks.text}>{rightNode}</TextNode>
              )}
            </View>
          </View>
        )}
        {content}
        {!!cancelText && (
          <>
            <View style={looks.gap} />
            <Pressable
              accessibilityRole="button"
              style={[classOf('action-sheet-cancel'), looks.row]}
              onPress={pressed(onCancel)}
            >
              <Text style={[looks.text, cancelStyle]}>{cancelText}</Text>
            </Pressable>
          </>
        )}
        <View style={{height: safeBottom()}} />
      </Drawer>
    );
  }

  /** The handle of the sheet that a function opened last. */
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
      paddingVertical: 8,
      paddingHorizontal: 16,
      borderBottomWidth: 0.5,
      borderColor: theme.color_divider_line,
    },
    side: {minWidth: 48},
    rightSide: {alignItems: 'flex-end'},
    titles: {flex: 1, alignItems: 'center'},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
    },
    empty: {flex: undefined, paddingVertical: theme.margin_lg},
    list: {flexGrow: 0, flexShrink: 1},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 52,
      paddingHorizontal: 16,
      paddingVertical: 12,
    },
    ruled: {
      borderBottomWidth: theme.sheet_is_ruled ? StyleSheet.hairlineWidth : 0,
      borderColor: theme.color_divider_line,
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
    chosen: {color: theme.sheet_is_ruled ? theme.color_brand_primary : theme.color_text_title},
    disabled: {color: theme.color_text_disabled},
    check: {color: theme.color_brand_primary},
    gap: {height: 8, backgroundColor: theme.color_bg_base},
  });
