/*
 * Shows an employee who has looked at the shared pages, and lets visits be marked as read. Each
 * route takes the employee's id from the request and passes it through own before answering.
 * Listing joins two collections of the world, the tracks and the clues, while marking changes the
 * tracks in place. The table is plain; the index module wraps it for the toolkit.
 */
import type {API} from '../../../apps/marketing_tools/api/endpoints';
import type {VisitorTrack} from '../../../apps/marketing_tools/tracks/types';
import {type Answer, type Call, strict} from '../../backend';
import {cutPage, isAmong, listed} from '../../cut';
import {oneself} from '../../kinds/business';
import {each, ownTrack} from '../../kinds/marketing';
import {page as pageNumber} from '../../kinds/values';
import {cluesIn} from '../../world/clues';
import {visitorTracksIn} from '../../world/clues/tracks';
import {mayConvert} from '../../world/rights';
import type {Body, BodyFor} from './body';
import {own} from './cards';
import {showTracks} from './clueViews';

/**
 * The keys are also the accepted values of contentType, so a new text needs only an entry here.
 */
const shareContents: Readonly<Record<string, string>> = {
  SEND_WEIXIN: '您好，我是您的营销顾问。\n这里有适合您的案例 & 方案，欢迎随时联系我。',
  SEND_MESSAGE: '【Veltrane】您好，我是您的营销顾问。\n案例 & 方案已为您备好，期待您的回复。',
};

/**
 * A track must belong to the employee and pass all three filters. The total is taken before the
 * cut.
 */
const listTracks = (call: Call): Body<VisitorTrack[]> => {
  const {employeeId, page, limit, channelTypes, objectLabels, actionTypes} = call.body ?? {};
  const {id} = own(call, employeeId);
  // A track has only the id of its clue, so the channel is looked up here. The map is built once
  // per call to avoid a search through the clues for every track.
  const channels = new Map(cluesIn(call.world).map(clue => [clue.clueId, clue.clueChannelType]));
  const found = visitorTracksIn(call.world).filter(
    track =>
      track.employeeId === id &&
      isAmong(listed(channelTypes), channels.get(track.clueId)) &&
      isAmong(listed(objectLabels), track.objectLabel) &&
      isAmong(listed(actionTypes), track.actionType),
  );
  // Only the tracks of the asked page are prepared for showing.
  return {data: showTracks(call, cutPage(found, page, limit)), total: found.length};
};

/**
 * The fields that all four routes share.
 */
const me = {version: 'any', employeeId: oneself} as const;

/** The visitors of an employee's shares. */
export const radarRoutes: Readonly<Record<string, Answer>> = {
  'GET /backend/auth/all/': strict(me, (call): BodyFor<typeof API.getAuthAll> => ({
    data: {hasTransformOpportunity: mayConvert(own(call, call.query['employeeId']))},
  })),
  'GET /backend/share/content/': strict(
    {...me, contentType: Object.keys(shareContents)},
    (call): Body<string> => {
      // The text depends on contentType alone and is the same for every employee.
      own(call, call.query['employeeId']);
      return {data: shareContents[call.query['contentType'] ?? '']};
    },
  ),
  'POST /backend/behaviorTrack/list/': strict(
    {
      ...me,
      page: pageNumber,
      limit: pageNumber,
      channelTypes: [-1, 1, 2, 3],
      objectLabels: [-1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 15],
      actionTypes: [-1, 1, 2, 3],
    },
    listTracks,
  ),
  'POST /backend/behaviorTrack/read/': strict({...me, actionIds: each(ownTrack)}, call => {
    const {id} = own(call, call.body?.employeeId);
    // The ids are compared as text, so the number in a track is turned into a string below.
    const read = listed(call.body?.actionIds);
    for (const track of visitorTracksIn(call.world)) {
      // Tracks of other employees are passed over without a refusal, and marking a track twice
      // changes nothing more.
      if (track.employeeId === id && read.includes(String(track.actionId))) track.haveRead = true;
    }
    return {};
  }),
};
