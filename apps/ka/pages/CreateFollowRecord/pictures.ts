import {type ImageFile, imageCheck} from '@library/shared/upload';
import {accountApi, type StoredFile} from './api';

export const MOST_PICTURES = 9;
export const upTo10MB = imageCheck({maxSizeMB: 10});

/** The phone turns every picture into a JPEG, whatever its file was called. */
export const nameOfJpeg = (name: string) => `${name.split('.')[0]}.jpg`;

export const storePicture = async ({name, ...file}: ImageFile): Promise<StoredFile | null | undefined> =>
  (await accountApi.uploadFile({file: {...file, name: nameOfJpeg(name)}})).data;

export const asJpeg = {
  cropperChooseText: '选择',
  cropperCancelText: '取消',
  forceJpg: true,
  compressImageQuality: 0.8,
} as const;
