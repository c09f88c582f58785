import {createRef} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Toast} from 'vantel';
import {copyText} from '@library/common/nativeServices';
import {openDialog} from './dialogs';
import {PromptInput, type PromptInputHandle} from './PromptInput';
import {ActionRow} from './rows';

type EditableValueRowProps = {
  data: {key: string; value: unknown};
  /** Hides the value on the screen. It can still be changed and copied. */
  isSecret?: boolean;
  /** The text if there is no value. */
  emptyText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Further buttons of the dialog. They get the text in its field. */
  extraButtons?: readonly {text: string; onPress: (text: string) => void}[];
  onValueChange: (text: string) => void;
};

const LAST = 4;
const LONG_ENOUGH = 16;

/** Shows only the end of a long secret, by which it can be recognised. */
const hidden = (secret: string) => `••••••${secret.length < LONG_ENOUGH ? '' : secret.slice(-LAST)}`;

/** A name with its value. A press opens a dialog that changes the value. */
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
