export const Type = {back: 0, front: 1} as const;
export const FlashMode = {off: 0, on: 1, torch: 2, auto: 3} as const;
/** `qr` stands for all usual codes. No browser can read the other kind. */
export const CodeType = {qr: 1, jintra: 2} as const;

export type CameraType = (typeof Type)[keyof typeof Type];
export type FlashModeValue = (typeof FlashMode)[keyof typeof FlashMode];
export type ScanCodeResult = {text: string; type: (typeof CodeType)[keyof typeof CodeType]};
/** In parts of the camera view's width and height. */
export type ScanArea = {left: number; top: number; width: number; height: number};
