export type BarStyle = 'default' | 'dark-content' | 'light-content';

const barStyles = new Map<unknown, BarStyle>([
  ['dark', 'dark-content'],
  ['dark-content', 'dark-content'],
  ['light', 'light-content'],
  ['light-content', 'light-content'],
]);

/** The status bar's style for a web page's name of it. */
export const getBarStyle = (style: unknown): BarStyle => barStyles.get(style) ?? 'default';
