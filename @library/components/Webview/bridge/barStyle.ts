export type BarStyle = 'default' | 'dark-content' | 'light-content';

const barStyles = new Map<unknown, BarStyle>([
  ['dark', 'dark-content'],
  ['dark-content', 'dark-content'],
  ['light', 'light-content'],
  ['light-content', 'light-content'],
]);

/** The status bar's style that a page means. */
export const getBarStyle = (style: unknown): BarStyle => barStyles.get(style) ?? 'default';
