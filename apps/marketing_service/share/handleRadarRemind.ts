import {appLink, openLink} from '@library/common/links';
import {appStorage} from '@library/common/session';
import {Dialog} from 'vantel';
import {learningEvents} from '../analytics/events';

const STORAGE_KEY = 'hasRadarReminded';

/** After the first share on this phone, tells the user where he can see what becomes of it. */
export async function handleRadarRemind(currentName: string) {
  // If it can't be read whether the user knows, he isn't told.
  const isKnown = await appStorage.getItem(STORAGE_KEY).catch(() => 'unknown');
  if (isKnown) return;
  learningEvents.collectRadarModalShow(currentName);
  Dialog.confirm({
    showTitle: false,
    content: '如果客户观看了你分享的资料，可以通过【消息】-【客户雷达】得知进展哦',
    operationNodes: [
      {text: '好的', style: 'default'},
      {
        text: '看进展',
        style: 'confirm',
        onPress: () => {
          learningEvents.collectRadarClick(currentName);
          void openLink(appLink('CustomerTrends', {}, 'marketing_tools'));
        },
      },
    ],
  });
  await appStorage.setItem(STORAGE_KEY, '1').catch(() => {});
}
