import type {Ref} from 'react';
import type {TextInput as Field, TextInputProps} from 'react-native';
import {TextInput as PlainInput} from 'react-native-web';
import {webStyle} from '../dom/webStyle';

type Filled = TextInputProps['autoComplete'];

/** The browsers' own names for what the phone fills in. Without them Safari offers no code from a text message. */
const browserNames: Readonly<Record<string, string>> = {
  password: 'current-password',
  'sms-otp': 'one-time-code',
};

/**
 * Translates what the browser's field doesn't know: `selectionColor`, the colour of the cursor, and names of
 * `autoComplete`.
 */
export const TextInput = ({
  selectionColor,
  autoComplete,
  style,
  ...props
}: TextInputProps & {ref?: Ref<Field>}) => (
  <PlainInput
    {...props}
    autoComplete={autoComplete && ((browserNames[autoComplete] ?? autoComplete) as Filled)}
    style={selectionColor ? [webStyle({caretColor: selectionColor as string}), style] : style}
  />
);
