import {lineWidths} from '@platform/dom/lineWidths';
import {elementOf} from '@platform/dom/webStyle';
import {useLayoutEffect, useRef, useState} from 'react';
import {Text, type TextProps, useWindowDimensions} from 'react-native';

const shorten = (text: string, length: number, cut: 'head' | 'middle') => {
  const characters = [...text];
  const end = cut === 'head' ? length : Math.floor(length / 2);
  return `${characters.slice(0, length - end).join('')}…${characters.slice(characters.length - end).join('')}`;
};

/**
 * Browsers lay out in steps of 1/64 of a point. A smaller difference comes from adding fractions, for example while a
 * dialog grows.
 */
const SMALLEST = 1 / 100;

export type CutTextProps = TextProps & {children: string; cut: 'head' | 'middle'};

/** A text that is cut at its start or in its middle when it is too long. The browser itself cuts only the end. */
export function CutText({children: text, cut, onLayout, ...props}: CutTextProps) {
  const {numberOfLines} = props;
  const line = useRef<Text>(null);
  const {width: room} = useWindowDimensions();
  const whole = {text, room, length: [...text].length};
  const [shown, setShown] = useState(whole);
  if (shown.text !== text || shown.room !== room) setShown(whole);

  useLayoutEffect(() => {
    const {needed, room: given} = lineWidths(elementOf(line.current), numberOfLines);
    if (needed - given < SMALLEST || shown.length <= 2) return;
    // Comes close in one step, because React stops a component that corrects itself too often.
    const fitting = Math.ceil((shown.length * given) / needed);
    setShown(old => ({...old, length: Math.max(2, Math.min(fitting, old.length - 1))}));
  }, [shown, numberOfLines]);

  return (
    <Text
      ref={line}
      accessibilityLabel={text}
      {...props}
      onLayout={event => {
        onLayout?.(event);
        // Measures again: the text may have had no room on a hidden page, or have less now because of a neighbour.
        setShown(old => ({...old}));
      }}
    >
      {shown.length === whole.length ? text : shorten(text, shown.length, cut)}
    </Text>
  );
}
