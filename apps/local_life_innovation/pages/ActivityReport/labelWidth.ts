export const LABEL_WIDTH = 100;
