import type {ViewStyle} from 'react-native';

const styles = new Map<string, ViewStyle>();

/** Class names as a style, which the platform adds to its own. The style sheet of a web page can select them. */
export function classNames(...names: (string | undefined)[]): ViewStyle | undefined {
  const text = names.filter(Boolean).join(' ');
  if (!text) return undefined;
  const known = styles.get(text);
  if (known) return known;
  const style = {$$css: true, [`.${text}`]: text} as ViewStyle;
  styles.set(text, style);
  return style;
}
