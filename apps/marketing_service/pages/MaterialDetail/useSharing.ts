import {Share} from '@library/common/nativeServices';
import {isAndroid} from '@library/common/platformUtils';
import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import {copyLink, useWaiting} from '@library/shared/share';
import {Toast} from 'vantel';
import {learningEvents} from '../../analytics/events';
import {API, type LearningMaterial} from '../../api';
import {BUSINESS_LINE_TYPE, CONTENT_TYPE, SHARE_MODE} from '../../content/codes';
import {handleRadarRemind} from '../../share/handleRadarRemind';
import {getShareMode, getShareUrlAndPath} from '../../share/materialShareUtils';
import {type LinkChannel, posterReports, shareReports} from './channels';
import {commonFieldsOf, type Origin} from './useMaterial';
import {ToldFailure} from './poster/usePoster';
import {slide} from './waits';

async function recordShare(materialId: Id) {
  try {
    await call(API.actionRecord, {action: 'SHARE', materialId, materialType: 'VIDEO'});
  } catch (error) {
    tellFailure(error, '_actionRecord异常');
  }
}

export type SharingOptions = {
  materialId: Id;
  material: LearningMaterial;
  origin: Origin;
  employeeId: Id | undefined;
  customerId: Id | undefined;
  shareToken: () => Promise<string>;
  cover: () => Promise<string>;
  makePoster: () => Promise<string>;
  closeSheet: () => void;
};

/** The handlers of the share sheet. Only one share runs at a time. */
export function useSharing({
  materialId,
  material,
  origin,
  employeeId,
  customerId,
  shareToken,
  cover,
  makePoster,
  closeSheet,
}: SharingOptions) {
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  const {wait, giveUp, sign} = useWaiting();
  const {title, contextType, uploadType, recommendWords} = material;
  const common = commonFieldsOf(materialId, material, origin);
  const fields = {...common, type: contextType};

  function markPoster(file: string) {
    const reports = Object.entries(posterReports).map(
      ([action, report]) =>
        [action, () => report({materialId, materialTitle: title ?? '', type: contextType})] as const,
    );
    navigateNext({
      routeName: 'MaterialDetailPoster',
      params: {
        ...common,
        imgUrl: file,
        pictureUrl: file,
        type: contextType || CONTENT_TYPE.VIDEO,
        uploadType: uploadType ?? BUSINESS_LINE_TYPE.SELF_OWN,
        callbackMap: Object.fromEntries(reports),
      },
    });
  }

  /** With a channel the poster goes out at once. */
  async function sharePoster(channel?: 'system') {
    learningEvents.collectClickGeneratePoster(fields);
    const file = await wait(makePoster());
    if (!file) return;
    closeSheet();
    if (!channel) return markPoster(file);
    count(channel);
    Share.share({mode: 'image', type: channel, image: file, thumbImage: file});
  }

  async function makeLink() {
    const shared = {materialId, materialDetail: material, employeeId, g: await shareToken(), customerId};
    const {key, ...link} = await getShareUrlAndPath(shared);
    if (!key) throw new Error('The share has no key');
    return link;
  }

  function count(channel: LinkChannel) {
    void recordShare(materialId);
    shareReports[channel](fields);
  }

  async function copy() {
    const link = wait(makeLink()).then(made => made?.url);
    if (!(await copyLink(link, '链接复制成功', '复制失败请重试'))) return;
    count('copy');
    closeSheet();
  }

  async function shareLink(channel: Exclude<LinkChannel, 'copy'>) {
    // If the picture can't be loaded, the material is shared without one.
    const parts = await wait(Promise.all([makeLink(), cover().catch(() => '')]));
    if (!parts) return;
    if (channel === 'system' && isAndroid) return sharePoster(channel);
    count(channel);
    closeSheet();
    await slide();
    const [link, image] = parts;
    const isMiniApp = channel === 'weixin' && getShareMode(material) === SHARE_MODE.miniApp;
    Share.share({
      mode: isMiniApp ? 'mini_app' : 'WebPage',
      type: channel,
      title: title || '案例分享',
      text: recommendWords || '点击查看素材详情',
      ...link,
      image,
      thumbImage: image,
      timeLineImage: image,
    });
    await handleRadarRemind('MaterialDetail');
  }

  const [share] = useOneAtATime(async (channel: LinkChannel | 'poster') => {
    try {
      if (channel === 'poster') await sharePoster();
      else await (channel === 'copy' ? copy() : shareLink(channel));
    } catch (error) {
      if (!(error instanceof ToldFailure)) Toast.error('分享信息加载失败');
    }
  });
  return {share, giveUp, sign, fields};
}
