import {type Answer, Refusal, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {cluesIn} from '../../world/clues';
import {visitorTracksIn} from '../../world/clues/tracks';
import {mayConvert} from '../../world/rights';
import {own} from './cards';
import {showTracks} from './clueViews';
import {listed} from './toolkit';

const shareContents: Readonly<Record<string, string>> = {
  SEND_WEIXIN: '您好，我是您的营销顾问。\n这里有适合您的案例 & 方案，欢迎随时联系我。',
  SEND_MESSAGE: '【Veltrane】您好，我是您的营销顾问。\n案例 & 方案已为您备好，期待您的回复。',
};

const listTracks: Answer = call => {
  const {employeeId, page, limit, channelTypes, objectLabels, actionTypes} = call.body ?? {};
  const {id} = own(call, employeeId);
  const channels = new Map(cluesIn(call.world).map(clue => [clue.clueId, clue.clueChannelType]));
  const found = visitorTracksIn(call.world).filter(
    track =>
      track.employeeId === id &&
      isAmong(listed(channelTypes), channels.get(track.clueId)) &&
      isAmong(listed(objectLabels), track.objectLabel) &&
      isAmong(listed(actionTypes), track.actionType),
  );
  return {data: showTracks(call, cutPage(found, page, limit)), total: found.length};
};

/** The visitors of an employee's shares. */
export const radarRoutes: Readonly<Record<string, Answer>> = {
  'GET /backend/auth/all/': call => ({
    data: {hasTransformOpportunity: mayConvert(own(call, call.query['employeeId']))},
  }),
  'GET /backend/share/content/': call => {
    own(call, call.query['employeeId']);
    const type = call.query['contentType'] ?? '';
    if (!Object.hasOwn(shareContents, type)) throw new Refusal(400, '没有这种分享内容');
    return {data: shareContents[type]};
  },
  'POST /backend/behaviorTrack/list/': strict(
    {
      employeeId: 'any',
      version: 'any',
      page: 'any',
      limit: 'any',
      channelTypes: [-1, 1, 2, 3],
      objectLabels: [-1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 15],
      actionTypes: [-1, 1, 2, 3],
    },
    listTracks,
  ),
  'POST /backend/behaviorTrack/read/': call => {
    const {id} = own(call, call.body?.employeeId);
    const read = listed(call.body?.actionIds);
    for (const track of visitorTracksIn(call.world)) {
      if (track.employeeId === id && read.includes(String(track.actionId))) track.haveRead = true;
    }
    return {};
  },
};
