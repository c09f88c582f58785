export const MODE = {HORIZONTAL: 'horizontal', VERTICAL: 'vertical'} as const;

export const SLIDER_LENGTH = 240;
export const INITIAL_VALUE = 0;
export const NUM_OF_SUBSECTION = 4;

export const SLIDER_BAR_WIDTH = 4;
/** Between the edge of the touch area and the bar. */
export const SLIDER_MODAL_PADDING = 18;
export const ADJUSTER_SIZE = 24;
export const VALUE_TAG_SIZE = 28;
export const SUBSECTION_DIVIDER_SIZE = 8;
