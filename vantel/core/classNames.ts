import type {ViewStyle} from 'react-native';

const styles = new Map<string, ViewStyle>();

/** Names for a web page's style sheet, as a style: the platform sets them beside its own classes. */
export function classNames(...names: (string | undefined)[]): ViewStyle | undefined {
  const text = names.filter(Boolean).join(' ');
  if (!text) return undefined;
  const known = styles.get(text);
  if (known) return known;
  const style = {$$css: true, [`.${text}`]: text} as ViewStyle;
  styles.set(text, style);
  return style;
}
