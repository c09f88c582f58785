import {FileHandler, Share} from '@library/common/nativeServices';
import type {ImageURISource} from 'react-native';
import {Toast} from 'vantel';
import {shareIcons} from './icons';

export type PosterAction = 'weixin' | 'timeline' | 'tirrel' | 'jintra' | 'save' | 'system';

export const posterActions: Record<PosterAction, {label: string; icon: ImageURISource}> = {
  weixin: {label: '发微信', icon: shareIcons.weixin},
  timeline: {label: '发朋友圈', icon: shareIcons.timeline},
  tirrel: {label: 'Tirrel', icon: shareIcons.tirrel},
  jintra: {label: 'Jintra', icon: shareIcons.jintra},
  save: {label: '保存海报', icon: shareIcons.download},
  system: {label: '系统分享', icon: shareIcons.system},
};

export type PosterFile = {
  /** The picture file on the phone. */
  file: string;
  /** The address of an uploaded copy, if there is one. */
  address?: string;
};

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

export async function sendPoster(
  action: PosterAction,
  {file, address = file}: PosterFile,
  savedText = '保存成功',
) {
  if (action !== 'save') {
    Share.share({mode: 'image', type: action, image: address, thumbImage: address, file});
    return;
  }
  // Without a result 保存失败 is shown below.
  const result = await FileHandler.saveLocalImage(file)?.catch(() => undefined);
  if (result?.isLeftToUser) return;
  // The phone shows a message of its own first.
  await pause(1000);
  Toast.show(result ? savedText : '保存失败');
}
