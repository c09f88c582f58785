import {pagesWithoutSession} from '@library/common/config';
import {appLink} from '@library/common/links';
import {FileHandler} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {call, tellFailure} from '@library/shared/http';
import {type ShareChannel, type ShareContent, fetchShareToken} from '@library/shared/share';
import {pageUrl} from '@library/shared/web';
import {Toast} from '@norrvik-tesk/vantel';
import {OPERATE_ACTION, parseStrategyDescription} from '../../api/records';
import {strategyApi, type StrategyDetail} from '../../api/strategies';
import {operate} from '../../list/operateAction';
import {settings} from '../../settings';

/** The value of `outsideVisible` that lets readers outside the company see a strategy. */
const OUTSIDE = 1;
export const isForOutside = ({outsideVisible}: StrategyDetail) => outsideVisible === OUTSIDE;

const savePicture = async (picUrl: string | undefined) => {
  try {
    const saved = await FileHandler.saveImage(picUrl || settings.crmLogo);
    if (!saved?.isLeftToUser) Toast.show(saved ? '保存成功' : '保存失败');
  } catch {
    Toast.show('保存失败');
  }
};

/** The content of a shared strategy. The link of an internal one leads colleagues into the app. */
export function shareOf(strategy: StrategyDetail) {
  const {strategyId = '', name = '', picUrl, description} = strategy;
  const image = picUrl || settings.crmLogo;
  const content = {title: name, text: parseStrategyDescription(description), image, thumbImage: image};

  async function shareConfig(channel: ShareChannel): Promise<ShareContent> {
    if (!isForOutside(strategy)) {
      return {...content, url: appLink('StrategyDetail', {strategyId, strategyName: name}, 'strategy_app')};
    }
    try {
      const g = await fetchShareToken(() =>
        call(strategyApi.getWechatShareGid, {
          targetId: userInstance.getInfo().employeeId ?? '',
          shareType: Number(settings.strategyShareType),
        }),
      );
      return {
        ...content,
        url: pageUrl({
          host: pagesWithoutSession.customerInsightHost,
          path: `/${settings.sharedStrategyPage}`,
          query: {id: strategyId, g},
        }),
      };
    } catch (error) {
      tellFailure(error, channel === 'copyLink' ? '复制失败' : '分享失败，请重试');
      throw error;
    }
  }
  return {
    shareConfig,
    shareTypeArr: isForOutside(strategy) ? undefined : (['tirrel'] as const),
    onShared: () => void operate({strategyId, actionType: OPERATE_ACTION.share}).catch(() => {}),
    onClick: (channel: ShareChannel) => channel === 'download' && void savePicture(picUrl),
  };
}
