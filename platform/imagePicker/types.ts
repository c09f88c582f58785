export type CropRect = {x: number; y: number; width: number; height: number};

export type PickedImage = {
  path: string;
  mime: string;
  /** Bytes. */
  size: number;
  width: number;
  height: number;
  filename: string;
  /** The picture in base64, with `includeBase64`. */
  data?: string;
  cropRect?: CropRect;
};

export type PickerOptions = {
  mediaType?: 'photo' | 'video' | 'any';
  /** Whether several can be chosen. Browsers know no greatest number. */
  multiple?: boolean;
  includeBase64?: boolean;
  forceJpg?: boolean;
  /** 0 to 1. */
  compressImageQuality?: number;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  /** Lets the user choose a part of a single picture, in the given size. */
  cropping?: boolean;
  width?: number;
  height?: number;
  cropperChooseText?: string;
  cropperCancelText?: string;
  /** Called once the user has chosen and cropped: large pictures take a while until they are ready. */
  onChosen?: () => void;
  /** Called with the reason if some of several pictures can't be read. Without it, none of them is given. */
  onLeftOut?: (error: unknown) => void;
};

export type Picked<Options extends PickerOptions> = Options extends {multiple: true}
  ? PickedImage[]
  : PickedImage;
