import {isValidElement, type ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {type ButtonProps as PlainProps, makeButton} from '../Button/Button';
import {kit} from './kit';

export type ButtonProps = Omit<PlainProps, 'title'> & {
  /** Is used instead of the children if both are there. */
  title?: ReactNode;
  /** Makes the button as wide as its column. */
  block?: boolean;
  /** Called after `onPress`. */
  onClick?: () => void;
};

const PlainButton = makeButton(kit, {size: 16, isWithElement: true});

export function Button({title, children, block = true, style, onPress, onClick, ...props}: ButtonProps) {
  const content = title ?? children;
  return (
    <PlainButton
      {...props}
      title={isValidElement(content) ? undefined : (content as string)}
      style={[!block && styles.narrow, style]}
      onPress={event => {
        onPress?.(event);
        onClick?.();
      }}
    >
      {isValidElement(content) && content}
    </PlainButton>
  );
}

const styles = StyleSheet.create({narrow: {alignSelf: 'flex-start'}});
