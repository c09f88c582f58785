/** How a case is shown. */
export const CANTLE_IMAGE_MODE = {small: 2, large: 3, group: 4, videoLarge: 5, videoVertical: 15} as const;
