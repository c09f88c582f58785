import type {Ref} from 'react';
import type {TextInput as Field, TextInputProps} from 'react-native';
import {TextInput as PlainInput} from 'react-native-web';
import {webStyle} from './webStyle';

/** Translates `selectionColor`, the colour of the cursor, which the browser's field doesn't know. */
export const TextInput = ({selectionColor, style, ...props}: TextInputProps & {ref?: Ref<Field>}) => (
  <PlainInput
    {...props}
    style={selectionColor ? [webStyle({caretColor: selectionColor as string}), style] : style}
  />
);
