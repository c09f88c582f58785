/** The back end's codes for the format of a case. */
export const CANTLE_IMAGE_MODE = {small: 2, large: 3, group: 4, videoLarge: 5, videoVertical: 15} as const;
