/** The label width of all rows, in which the longest one fits. */
export const LABEL_WIDTH = 132;
