import {shareIcons} from '@library/shared/share';
import {type AdCase, IMAGE_MODE_VIDEO_LARGE, IMAGE_MODE_VIDEO_VERTICAL, isNativeCase} from '../model';

/** Whether Jintra can play the case as an ad. */
export const canPlayInJintra = (one: AdCase) =>
  !isNativeCase(one) &&
  (one.imageMode === IMAGE_MODE_VIDEO_LARGE || one.imageMode === IMAGE_MODE_VIDEO_VERTICAL) &&
  (!!one.appName?.includes('JintraAPP') || Number.parseInt(String(one.itemId), 10) > 0);

const isOfDatabase = (one: AdCase) => !isNativeCase(one);
const always = () => true;

/** The ways to share a case, in their order, with the names under which failures are reported. */
export const shareTargets = [
  {way: 'weixin', label: '微信好友', icon: shareIcons.weixin, fits: always, step: 'share'},
  {way: 'timeline', label: '朋友圈', icon: shareIcons.timeline, fits: always, step: 'share'},
  {way: 'poster', label: '生成海报', icon: shareIcons.poster, fits: isOfDatabase, step: 'CapturePoster'},
  {
    way: 'longPicture',
    label: '生成长图',
    icon: shareIcons.longPicture,
    fits: isOfDatabase,
    step: 'CaptureWebview',
  },
  {way: 'system', label: '系统分享', icon: shareIcons.system, fits: always, step: 'CapturePoster'},
  {way: 'jintra', label: 'Jintra录屏', icon: shareIcons.jintra, fits: canPlayInJintra, step: 'share'},
] as const;

export type ShareTarget = (typeof shareTargets)[number];
