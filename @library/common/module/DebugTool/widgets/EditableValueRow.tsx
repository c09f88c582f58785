import {createRef} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Toast} from 'vantel';
import {copyText} from '@library/common/nativeServices';
import {openDialog} from './dialogs';
import {PromptInput, type PromptInputHandle} from './PromptInput';
import {ActionRow} from './rows';

type EditableValueRowProps = {
  data: {key: string; value: unknown};
  /** The value can be changed and copied, but nobody reads it from the screen. */
  isSecret?: boolean;
  /** Stands in the row when there is no value. */
  emptyText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** More buttons of the dialog, which get the text in it. */
  extraButtons?: readonly {text: string; onPress: (text: string) => void}[];
  onValueChange: (text: string) => void;
};

const LAST = 4;
const LONG_ENOUGH = 16;

/** Of a long secret its end, by which one is told from another. */
const hidden = (secret: string) => `••••••${secret.length < LONG_ENOUGH ? '' : secret.slice(-LAST)}`;

/** A name with a value that a press lets the user change. */
export function EditableValueRow({
  data,
  isSecret = false,
  emptyText = '',
  containerStyle,
  extraButtons = [],
  onValueChange,
}: EditableValueRowProps) {
  const value = String(data.value ?? '');

  const edit = () => {
    const input = createRef<PromptInputHandle>();
    const typed = () => input.current?.getText() ?? '';
    const change = () => (typed() === value ? void Toast.info('无修改') : onValueChange(typed()));
    openDialog({
      title: '修改配置',
      content: (
        <PromptInput
          ref={input}
          message={`修改${data.key}`}
          defaultValue={value}
          inputProps={{placeholder: emptyText, secureTextEntry: isSecret}}
        />
      ),
      operationDirection: 'column',
      operationNodes: [
        {text: '取消', style: 'cancel'},
        {text: '拷贝', onPress: () => void copyText(typed())},
        {text: '修改', style: 'confirm', onPress: change},
        ...extraButtons.map(({text, onPress}) => ({text, onPress: () => onPress(typed())})),
      ],
    });
  };

  return (
    <ActionRow
      title={`${data.key}:`}
      action={value === '' ? emptyText : isSecret ? hidden(value) : value}
      containerStyle={containerStyle}
      onPress={edit}
    />
  );
}
