/** Of all rows of the form: its longest label fits in. */
export const LABEL_WIDTH = 132;
