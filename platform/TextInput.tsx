import type {Ref} from 'react';
import type {TextInput as Field, TextInputProps} from 'react-native';
import {TextInput as PlainInput} from 'react-native-web';
import {webStyle} from './webStyle';

/** A field of the browser doesn't know `selectionColor`, which draws the cursor on the phone. */
export const TextInput = ({selectionColor, style, ...props}: TextInputProps & {ref?: Ref<Field>}) => (
  <PlainInput
    {...props}
    style={selectionColor ? [webStyle({caretColor: selectionColor as string}), style] : style}
  />
);
