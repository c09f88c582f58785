import {type ImageCheck, imageCheck} from '@library/shared/upload';
import type {ImageFile} from '@library/shared/upload';
import {materialApi} from './api';

export const photoLimits = {all: 20, perPick: 9, sizeMB: 20, types: ['png', 'jpg', 'jpeg']};

const checkSize = imageCheck({
  maxSizeMB: photoLimits.sizeMB,
  accept: ['image'],
  tooLarge: size => `图片不能大于${size}MB`,
  wrongType: () => '请选择图片文件',
});
const checkType = imageCheck({
  maxSizeMB: Infinity,
  accept: photoLimits.types,
  wrongType: types => `上传图片格式错误必须为${types.join('、')}格式`,
});
export const checkPhoto: ImageCheck = photo => checkSize(photo) ?? checkType(photo);

export const photoTips = `1.图片大小不超过 ${photoLimits.sizeMB}M ；2.支持${photoLimits.types.join('/')}等格式 ； 3.图片数量不得超过${photoLimits.all}张`;

const TOKENS = 36 ** 6;
let lastToken = Math.floor(Math.random() * TOKENS);

/** Six characters by which the answer names a photo. */
function nextToken() {
  lastToken = (lastToken + 1) % TOKENS;
  return lastToken.toString(36).padStart(6, '0');
}

/** Uploads all photos of a pick in one request, and gives the key of each. */
export async function storePhotos(files: readonly ImageFile[]) {
  const fileTokens = files.map(nextToken);
  const keys = await materialApi.uploadImages({files, fileTokens});
  return fileTokens.map(token => {
    const key = keys?.[token];
    return key ? {key} : undefined;
  });
}
