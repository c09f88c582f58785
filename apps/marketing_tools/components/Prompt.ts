import type {ReactNode} from 'react';
import type {StyleProp, TextStyle} from 'react-native';
import {colors, Dialog} from 'vantel';

type PromptOptions = {
  title?: string;
  content?: ReactNode;
  okText?: string;
  okTextStyle?: StyleProp<TextStyle>;
  onOK?: () => void;
  /** Stays open after an answer, which may be refused, until the caller closes it with `remove`. */
  staysOpen?: boolean;
  /** Lets a press beside it, or the phone's back key, close it without an answer. */
  withPressHide?: boolean;
};

const GREY = {color: colors.grey_9, fontSize: 16};

const show = (
  {
    title = '提示',
    content,
    okText = '确定',
    okTextStyle,
    onOK,
    staysOpen,
    withPressHide = true,
  }: PromptOptions,
  others: readonly {text: string; onPress?: () => void; textStyle?: StyleProp<TextStyle>}[],
) =>
  Dialog.confirm({
    title,
    content,
    operationNodes: [
      ...others,
      {text: okText, style: 'confirm', textStyle: okTextStyle, onPress: onOK, staysOpen},
    ],
    closesOnBack: withPressHide,
    closesOnMaskPress: withPressHide,
  });

/** Dialogs about categories. */
export const Prompt = {
  confirm: ({
    cancelText = '取消',
    cancelTextStyle = GREY,
    onCancel,
    ...options
  }: PromptOptions & {cancelText?: string; cancelTextStyle?: StyleProp<TextStyle>; onCancel?: () => void}) =>
    show(options, [{text: cancelText, textStyle: cancelTextStyle, onPress: onCancel}]),
  alert: (options: PromptOptions) => show(options, []),
  remove: (shown: number) => Dialog.remove(shown),
};
