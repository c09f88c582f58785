import {copyText, Share} from '@library/common/nativeServices';
import {isAndroid} from '@library/common/platformUtils';
import type {Id} from '@library/core/id';
import {latest} from '@library/core/latest';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import {inTime, showing} from '@library/shared/share';
import {useEffect, useRef, useState} from 'react';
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

  const stopWaiting = useRef(() => {});
  async function handleShareClick(channel?: 'system') {
    learningEvents.collectClickGeneratePoster(fields);
    try {
      const stopped = new Promise<undefined>(resolve => (stopWaiting.current = () => resolve(undefined)));
      const file = await showing(setWaiting, Promise.race([inTime(makePoster()), stopped]));
      if (!file || !isInFront()) return;
      closeSheet();
      if (channel) Share.share({mode: 'image', type: channel, image: file, thumbImage: file});
      else markPoster(file);
    } catch (error) {
      if (isInFront() && !(error instanceof ToldFailure)) Toast.error(NOTHING_TO_SHARE);
    }
  }

  // Closing the sheet ends the share.
  const [links] = useState(latest);
  useEffect(() => (isSheetOpen ? links.cancel : undefined), [isSheetOpen, links]);

  /** Makes the link for a share, and reports it. Rejects if the user has given up the share meanwhile. */
  async function makeLink(channel: LinkChannel, isAwaited: () => boolean) {
    // If the picture can't be loaded, the material is shared without one.
    const picture = channel === 'copy' ? undefined : inTime(cover()).catch(() => '');
    const shared = {materialId, materialDetail: material, employeeId, g: await shareToken(), customerId};
    const {key, ...link} = await getShareUrlAndPath(shared);
    if (!key) throw new Error('The share has no key');
    const image = await picture;
    if (!isAwaited()) throw new Error('Nobody waits for it');
    void recordShare(materialId);
    shareReports[channel](fields);
    return {...link, image};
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

  async function sharePoster(channel: LinkChannel) {
    const isWanted = links.start();
    const isAwaited = () => isInFront() && (channel === 'copy' || isWanted());
    const making = showing(setLinking, makeLink(channel, isAwaited));
    try {
      if (channel === 'copy') {
        // Called without waiting for the link, as browsers open the clipboard only during a tap.
        const address = making.then(({url}) => url);
        if (await copyText(address, '链接复制成功', '复制失败请重试')) closeSheet();
        return;
      }
      await making;
    } catch {
      if (isAwaited()) Toast.error(NOTHING_TO_SHARE);
      return;
    }
    if (channel === 'system' && isAndroid) await handleShareClick(channel);
    else await sendLink(channel, await making);
  }

  const [share] = useOneAtATime((channel: LinkChannel | 'poster') =>
    channel === 'poster' ? handleShareClick() : sharePoster(channel),
  );
  return {share, isWaiting, stopWaiting: () => stopWaiting.current(), isLinking, fields};
}
