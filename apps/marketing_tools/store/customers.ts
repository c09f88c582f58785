import {MessageUnreadCenter} from '@library/common/module/Message/forApps';
import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {keepLatest} from '@library/core/store';
import {rememberUser} from '@library/core/userReset';
import {
  call,
  callForBody,
  isFullPage,
  listOf,
  mapRows,
  type Operation,
  withoutAbsent,
} from '@library/shared/http';
import {useSelector} from 'react-redux';
import {API, type ShareContentType, type TrackQuery} from '../api';
import {type ToolkitState, store} from '.';
import {AuthDetailActions} from './authDetail';
import {RadarActions} from './radar';

const me = () => ({employeeId: userInstance.getInfo().employeeId ?? ''});

/** Whether the user may make opportunities of clues. */
export const getAuthDetail = keepLatest(
  async () => (await call(API.getAuthAll, me()))?.hasTransformOpportunity,
  mayConvert => {
    if (typeof mayConvert === 'boolean') store.dispatch(AuthDetailActions.receiveAuthDetail(mayConvert));
  },
);

const shareContent = (contentType: ShareContentType, keep: (text: string) => void) =>
  keepLatest(async () => {
    const text = await call(API.getShareContent, {...me(), contentType});
    return typeof text === 'string' ? text : '';
  }, keep);

const shareContents = {
  SEND_WEIXIN: shareContent('SEND_WEIXIN', text =>
    store.dispatch(AuthDetailActions.receiveWechatShareContent(text)),
  ),
  SEND_MESSAGE: shareContent('SEND_MESSAGE', text =>
    store.dispatch(AuthDetailActions.receiveMessageShareContent(text)),
  ),
} satisfies Record<ShareContentType, () => Promise<string>>;

/** What the user sends a customer, over WeChat or as an SMS. */
export const getShareContent = (contentType: ShareContentType) => shareContents[contentType]();

/** For pages from which customers are contacted. What can't be loaded stays as it was. */
export const prepareContact = () =>
  Promise.allSettled([getAuthDetail(), getShareContent('SEND_WEIXIN'), getShareContent('SEND_MESSAGE')]);

export const useContactTexts = () => {
  const wechatShareContent = useSelector((state: ToolkitState) => state.authDetail.wechatShareContent);
  const messageShareContent = useSelector((state: ToolkitState) => state.authDetail.messageShareContent);
  return {wechatShareContent, messageShareContent};
};

/** The host's tabs show the same number. */
const tellHost = (unread: number) => MessageUnreadCenter.updateUnreadTrack(unread > 0 ? unread : null);

/** Tracks of whose opening the back end is being told. */
let beingRead = 0;

/** How many tracks the user hasn't opened. */
export const getUnreadCount = keepLatest(
  async () => Number(await call(API.getUnReadTrackCount, me())) || 0,
  count => {
    // This number may still count tracks that the user has just opened. Once the back end knows of them, the
    // number is asked for again.
    if (beingRead > 0) return;
    store.dispatch(RadarActions.receiveUnreadCount(count));
    tellHost(count);
  },
);

/** The user has opened a track. It counts as read here, whether the back end has heard of it or not. */
export async function updateTrackRead(actionId: Id) {
  const isSameUser = rememberUser();
  store.dispatch(RadarActions.receiveTrackRead(actionId));
  tellHost((MessageUnreadCenter.getUnread().unreadTrack ?? 0) - 1);
  beingRead += 1;
  try {
    await call(API.updateTrackRead, {...me(), actionIds: [actionId]});
  } catch (failure) {
    if (isSameUser()) store.dispatch(RadarActions.receiveReadFailure());
    throw failure;
  } finally {
    beingRead -= 1;
  }
  await getUnreadCount();
}

/**
 * A page of rows, for `usePagedRows`. What a row doesn't have is null to the back end. Where it tells no total, a full
 * page is followed by another one.
 */
export async function pageOf<Fields extends {limit: number}, Row>(
  operation: Operation<Fields, readonly Row[]>,
  query: Fields,
): Promise<{items: readonly Row[]; total: number; hasMore?: boolean}> {
  const {data, total} = await callForBody<any, readonly Row[]>(operation, query);
  const items = mapRows(listOf<Row & object>(data), row => withoutAbsent(row) as Row);
  if (!total && isFullPage(items, query.limit)) return {items, total: 0, hasMore: true};
  return {items, total: Number(total) || 0};
}

export const getTrackList = (query: Omit<TrackQuery, 'employeeId'>) =>
  pageOf(API.getBehaviorTrackList, {...query, ...me()});
