import appEventBus from '@library/core/eventBus';
import {BackendFailure} from '@library/shared/http';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../api/client';
import {visitorTrack} from '../tracks/track.sample';
import {
  getAuthDetail,
  getShareContent,
  getTrackList,
  getUnreadCount,
  prepareContact,
  updateTrackRead,
} from './customers';
import {PrivateLibraryActions} from './privateLibrary';
import {RadarActions} from './radar';
import {store} from '.';

const backEnd = () => vi.spyOn(toolkit, 'send');
const radar = () => store.getState().radar;

it('counts as new what has risen since the first count, and nothing that the user reads himself', async () => {
  const send = backEnd();
  const counted = [];
  for (const data of [3, 5, 2, null]) {
    send.mockResolvedValueOnce({data});
    await getUnreadCount();
    counted.push([radar().unReadCount, radar().newMessageCount]);
  }
  expect(counted).toEqual([
    [3, 0],
    [5, 2],
    [2, 2],
    [0, 2],
  ]);

  const track = visitorTrack();
  store.dispatch(RadarActions.receiveTrackList([track]));
  store.dispatch(RadarActions.receiveUnreadCount(1));
  send.mockResolvedValue({data: null});
  await updateTrackRead(track.actionId);
  expect(radar()).toMatchObject({unReadCount: 0, trackList: [{haveRead: true}]});

  // The back end hasn't heard of it, and counts it on.
  store.dispatch(RadarActions.receiveUnreadCount(1));
  store.dispatch(RadarActions.updateMessageCount(0));
  send.mockRejectedValueOnce(new BackendFailure('offline', '网络异常')).mockResolvedValue({data: 1});
  await expect(updateTrackRead(track.actionId)).rejects.toThrow('网络异常');
  await getUnreadCount();
  expect(radar()).toMatchObject({unReadCount: 1, newMessageCount: 0});
  appEventBus.resetStore();
  expect(radar()).toMatchObject({unReadCount: null, newMessageCount: 0, trackList: []});
});

it("leaves the next user's count alone when the former one's reading fails", async () => {
  let fail = () => {};
  backEnd().mockReturnValueOnce(
    new Promise((_, reject) => (fail = () => reject(new BackendFailure('timeout', '请求超时')))),
  );
  const reading = updateTrackRead(visitorTrack().actionId);
  appEventBus.resetStore();
  store.dispatch(RadarActions.receiveUnreadCount(5));
  fail();
  await expect(reading).rejects.toThrow('请求超时');
  expect(radar().unReadCount).toBe(5);
});

it('keeps what it knows when an answer is lost or empty', async () => {
  const detail = () => store.getState().authDetail;
  const send = backEnd().mockResolvedValue({data: {}});
  await getAuthDetail();
  expect(detail().hasTransformOpportunity).toBe(true);
  send.mockResolvedValue({data: {hasTransformOpportunity: false}});
  await getAuthDetail();
  send.mockResolvedValueOnce({data: '您好'});
  await getShareContent('SEND_MESSAGE');
  send.mockRejectedValue(new BackendFailure('offline', '网络异常'));
  await prepareContact();
  expect(detail()).toEqual({
    hasTransformOpportunity: false,
    wechatShareContent: '',
    messageShareContent: '您好',
  });
  send.mockResolvedValue({data: {}});
  const all = {channelTypes: [-1], objectLabels: [-1], actionTypes: [-1]};
  expect(await getTrackList({page: 1, limit: 20, ...all})).toEqual({items: [], total: 0});
  expect(await getShareContent('SEND_MESSAGE')).toBe('');
});

it('takes for missing what the back end has no value for', async () => {
  const told = {actionId: 1, progress: null, contentFilling: null, actionLabel: ''};
  backEnd().mockResolvedValue({data: [told], total: null} as never);
  const all = {channelTypes: [-1], objectLabels: [-1], actionTypes: [-1]};
  expect(await getTrackList({page: 1, limit: 20, ...all})).toEqual({
    items: [{actionId: 1, actionLabel: ''}],
    total: 0,
  });
});

it('counts nothing as new that the user is just opening', async () => {
  store.dispatch(RadarActions.receiveUnreadCount(5));
  const track = visitorTrack();
  let hear = () => {};
  const send = backEnd().mockResolvedValue({data: 5});
  send.mockReturnValueOnce(new Promise(resolve => (hear = () => resolve({data: null}))));
  const reading = updateTrackRead(track.actionId);
  await getUnreadCount();
  expect(radar()).toMatchObject({unReadCount: 5, newMessageCount: 0});
  send.mockResolvedValue({data: 6});
  hear();
  await reading;
  expect(radar()).toMatchObject({unReadCount: 6, newMessageCount: 1});
});

it('counts nothing as new when a track is opened twice before the back end has heard of it', async () => {
  store.dispatch(RadarActions.receiveUnreadCount(5));
  store.dispatch(RadarActions.updateMessageCount(0));
  const {actionId} = visitorTrack();
  backEnd().mockImplementation(async ({path}): Promise<any> => ({data: path.includes('/read/') ? null : 4}));
  await Promise.all([updateTrackRead(actionId), updateTrackRead(actionId)]);
  expect(radar()).toMatchObject({unReadCount: 4, newMessageCount: 0});
});

it("changes an opportunity's row alone when its customer was edited", () => {
  const other = {opportunityId: 8502, companyName: '味来食品'};
  store.dispatch(PrivateLibraryActions.receiveOpportunityList([{opportunityId: 8501}, other]));
  const clue = {
    clueId: 8006,
    clueName: '徐雯',
    phone: '13900008006',
    companyName: '晨光美妆',
    firstIndustryName: '美妆',
    secondIndustryName: '护肤',
    provinceName: '浙江省',
    cityName: '',
  };
  store.dispatch(PrivateLibraryActions.updateOpportunity({opportunityId: 8501, clue}));
  expect(store.getState().privateLibrary.opportunityList).toEqual([
    {
      opportunityId: 8501,
      phone: '13900008006',
      companyName: '晨光美妆',
      industryName: '美妆|护肤',
      region: '浙江省',
    },
    other,
  ]);
});
