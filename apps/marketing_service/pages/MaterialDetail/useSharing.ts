import {copyText, Share} from '@library/common/nativeServices';
import {isAndroid} from '@library/common/platformUtils';
import type {Id} from '@library/core/id';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import {inTime, showing, useGivingUp} from '@library/shared/share';
import {useState} from 'react';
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

const NOTHING_TO_SHARE = '分享信息加载失败';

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
  isSheetOpen: boolean;
  closeSheet: () => void;
};

/** The handlers of the share sheet. Only one share runs at a time, and it ends with the page. */
export function useSharing({
  materialId,
  material,
  origin,
  employeeId,
  customerId,
  shareToken,
  cover,
  makePoster,
  isSheetOpen,
  closeSheet,
}: SharingOptions) {
  const {check: isInFront} = usePageInFront();
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  const [isWaiting, setWaiting] = useState(false);
  const [isLinking, setLinking] = useState(false);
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
      key: 'MaterialDetailPoster',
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

  const {wait, giveUp} = useGivingUp([isSheetOpen, customerId]);
  // A link is copied also after its sheet was closed, but not for another customer.
  const customer = useGivingUp([customerId]);
  async function handleShareClick(channel?: 'system') {
    learningEvents.collectClickGeneratePoster(fields);
    try {
      const file = await showing(setWaiting, wait(inTime(makePoster())));
      if (!file || !isInFront()) return;
      closeSheet();
      if (!channel) return markPoster(file);
      count(channel);
      Share.share({mode: 'image', type: channel, image: file, thumbImage: file});
    } catch (error) {
      if (isInFront() && !(error instanceof ToldFailure)) Toast.error(NOTHING_TO_SHARE);
    }
  }

  async function makeLink(channel: LinkChannel) {
    // If the picture can't be loaded, the material is shared without one.
    const picture = channel === 'copy' ? undefined : inTime(cover()).catch(() => '');
    const shared = {materialId, materialDetail: material, employeeId, g: await shareToken(), customerId};
    const {key, ...link} = await getShareUrlAndPath(shared);
    if (!key) throw new Error('The share has no key');
    return {...link, image: await picture};
  }

  function count(channel: LinkChannel) {
    void recordShare(materialId);
    shareReports[channel](fields);
  }

  async function sendLink(channel: LinkChannel, link: Awaited<ReturnType<typeof makeLink>>) {
    closeSheet();
    await slide();
    const isMiniApp = channel === 'weixin' && getShareMode(material) === SHARE_MODE.miniApp;
    Share.share({
      mode: isMiniApp ? 'mini_app' : 'WebPage',
      type: channel,
      title: title || '案例分享',
      text: recommendWords || '点击查看素材详情',
      ...link,
      thumbImage: link.image,
      timeLineImage: link.image,
    });
    await handleRadarRemind('MaterialDetail');
  }

  async function copyLink() {
    const address = customer.wait(makeLink('copy')).then(link => {
      if (!link || !isInFront()) throw new Error('Nobody waits for it');
      count('copy');
      return link.url;
    });
    // Called without waiting for the link, as browsers open the clipboard only during a tap.
    const copying = copyText(address, '链接复制成功', '复制失败请重试').catch(() => {
      if (isInFront()) Toast.error(NOTHING_TO_SHARE);
    });
    if (await showing(setLinking, wait(copying))) closeSheet();
  }

  async function shareLink(channel: Exclude<LinkChannel, 'copy'>) {
    const link = await showing(setLinking, wait(makeLink(channel))).catch(() => {
      if (isInFront()) Toast.error(NOTHING_TO_SHARE);
    });
    if (!link || !isInFront()) return;
    if (channel === 'system' && isAndroid) return handleShareClick(channel);
    count(channel);
    await sendLink(channel, link);
  }

  const [share] = useOneAtATime((channel: LinkChannel | 'poster') => {
    if (channel === 'poster') return handleShareClick();
    return channel === 'copy' ? copyLink() : shareLink(channel);
  });
  return {share, isWaiting, stopWaiting: giveUp, isLinking, fields};
}
