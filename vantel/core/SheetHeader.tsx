import {type ReactNode, useContext} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {TextNode} from './children';
import {classNames} from './classNames';
import {TitleId} from './dialogBox';
import type {Theme} from '../theme/tokens';
import type {Kit} from './kit';

export type SheetHeaderProps = {
  cancel: ReactNode;
  title?: ReactNode;
  confirm: ReactNode;
  /** Draws the confirm button faintly. It can still be pressed. */
  isFaint?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  cancelStyle?: StyleProp<TextStyle>;
  confirmStyle?: StyleProp<TextStyle>;
  className?: string;
  cancelTestID?: string;
  onCancel: () => void;
  /** Without it, the confirm button can't be pressed. */
  onConfirm?: () => void;
};

/** The row above a picker: cancel on the left, confirm on the right. */
export const makeSheetHeader = ({useTheme}: Kit) =>
  function SheetHeader({
    cancel,
    title,
    confirm,
    isFaint,
    style,
    titleStyle,
    cancelStyle,
    confirmStyle,
    className,
    cancelTestID,
    onCancel,
    onConfirm,
  }: SheetHeaderProps) {
    const looks = useTheme(headerLooks);
    const titleId = useContext(TitleId);
    return (
      <View style={[classNames(className), looks.row, style]}>
        <Pressable
          // Without a text it keeps its place but is no button.
          accessibilityRole={cancel ? 'button' : undefined}
          disabled={cancel === ''}
          testID={cancelTestID}
          style={looks.side}
          onPress={onCancel}
        >
          <TextNode style={[looks.cancel, cancelStyle]}>{cancel}</TextNode>
        </Pressable>
        <View id={title ? titleId : undefined} style={looks.middle}>
          <TextNode style={[looks.title, titleStyle]} numberOfLines={1}>
            {title}
          </TextNode>
        </View>
        <Pressable
          accessibilityRole={confirm ? 'button' : undefined}
          disabled={!onConfirm || confirm === ''}
          style={[looks.side, looks.right]}
          onPress={onConfirm}
        >
          <TextNode style={[looks.confirm, isFaint && looks.faint, confirmStyle]}>{confirm}</TextNode>
        </Pressable>
      </View>
    );
  };

const headerLooks = (theme: Theme) => {
  const subTitle = {fontSize: theme.font_size_subTitle, lineHeight: theme.line_height_subTitle};
  return StyleSheet.create({
    row: {
      flexDirection: 'row',
      height: 52,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    side: {minWidth: 72, paddingHorizontal: theme.padding_lg, justifyContent: 'center'},
    right: {alignItems: 'flex-end'},
    middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    cancel: {...subTitle, color: theme.color_text_content},
    title: {
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    confirm: {...subTitle, color: theme.color_brand_primary},
    faint: {color: theme.color_primary_disabled},
  });
};
