/** For charts with few lines. */
export const LESS_COLOR_LIST = ['#51D5E6', '#5766EC', '#F9AD71', '#D77DD3', '#F8E29F', '#AAABC9'] as const;
