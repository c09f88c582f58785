import {call} from '@library/shared/http';
import {type ImageFile, imageCheck} from '@library/shared/upload';
import {accountApi} from './api';

export const MOST_PICTURES = 9;
export const upTo10MB = imageCheck({maxSizeMB: 10});

/** The phone turns every picture into a JPEG, whatever its file was called. */
export const nameOfJpeg = (name: string) => `${name.split('.')[0]}.jpg`;

export const storePicture = ({name, ...file}: ImageFile) =>
  call(accountApi.uploadFile, {file: {...file, name: nameOfJpeg(name)}});

export const asJpeg = {
  cropperChooseText: '选择',
  cropperCancelText: '取消',
  forceJpg: true,
  compressImageQuality: 0.8,
} as const;
