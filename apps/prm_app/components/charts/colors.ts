/** For charts with few lines. The chart page colours further ones itself. */
export const LESS_COLOR_LIST = ['#51D5E6', '#5766EC', '#F9AD71', '#D77DD3', '#F8E29F', '#AAABC9'] as const;

/** For charts with many parts, and for a department's line beside those of others. */
export const MORE_COLOR_LIST = [
  '#ED8888',
  '#F9AD71',
  '#F9EBBF',
  '#4EC0B3',
  '#51D5E6',
  '#66A3FE',
  '#5766EC',
  '#8D72F6',
  '#D77DD3',
  '#E9A0C3',
  '#DF566F',
  '#B0B2E2',
  '#8487BC',
  '#585788',
  '#87AEDD',
  '#92D892',
  '#F8D96C',
] as const;

/** Parts beyond the list get the first colour. */
export const colorAt = (at: number): string => MORE_COLOR_LIST[at] ?? MORE_COLOR_LIST[0];
