import type {CSSProperties} from 'react';
import type {TextStyle} from 'react-native';

type Value<Styles, Name> = Name extends keyof Styles ? Styles[Name] : never;
type WebStyle = {
  [Name in keyof TextStyle | keyof CSSProperties]?: Value<TextStyle, Name> | Value<CSSProperties, Name>;
} & {animationKeyframes?: object};

/** A style with what only browsers know. */
export const webStyle = (style: WebStyle) => style as TextStyle;

/**
 * The browser's element of a view. If the view may be missing, the caller adds that: `elementOf<HTMLElement |
 * null>(view)`.
 */
export const elementOf = <Kind extends Node | null | undefined = HTMLElement>(view: unknown) => view as Kind;
