import {expect, it} from 'vitest';
import {type Call, Mistake} from '../../backend';
import {createWorld} from '../../world';
import {findPerson} from '../../world/people';
import {salesTools} from '.';
import {updateFields} from './clueChanges';

const WANG_FANG = 1000011;
const PARTNER = 2000001;

const openWorld = () => {
  const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
  return async (name: string, fields: object = {}, id = WANG_FANG): Promise<any> => {
    const route = salesTools.routes[name];
    const answer = typeof route === 'function' ? route : route?.answer;
    const call = {body: fields, query: fields, world, person: findPerson(id)};
    return answer?.(call as unknown as Call);
  };
};

/** Sends a clue's whole record, with some changes, as the form does. */
async function update(ask: ReturnType<typeof openWorld>, clueId: number, changes: object) {
  const {data} = await ask('GET /backend/clue/detail/', {clueId});
  const stored = Object.fromEntries(Object.entries(data).filter(([name]) => name in updateFields));
  return ask('POST /backend/clue/update/', {...stored, clueContactInfos: [], updateStrategy: 1, ...changes});
}

const page = {page: 1, limit: 20};
const all = {channelTypes: [-1], objectLabels: [-1], actionTypes: [-1]};
const TRACKS = 'POST /backend/behaviorTrack/list/';
const UNREAD = 'GET /backend/behaviorTrack/unreadAmount/';
const CONVERT = 'POST /backend/clue/convert/';
const DETAIL = 'GET /backend/opportunity/detail/';

it.each<[string, string, object, number]>([
  ['the feed', TRACKS, {employeeId: WANG_FANG, ...all}, 45],
  ['cards and cases', TRACKS, {employeeId: WANG_FANG, ...all, objectLabels: [1, 2]}, 23],
  ['the clues', 'GET /backend/clue/list/', {}, 65],
  ["a clue's tracks", 'GET /backend/clue/track/', {clueId: '8001'}, 20],
  ['the opportunities', 'GET /backend/opportunity/list/', {}, 31],
  ["an opportunity's tracks", 'GET /backend/opportunity/track/', {opportunityId: 8501}, 45],
  ['the same by one of its clues', 'GET /backend/opportunity/track/', {opportunityId: 8007}, 45],
  ["an opportunity's follow-ups", 'GET /backend/opportunity/log/', {opportunityId: 8501}, 22],
])('lists %s', async (_what, name, fields, total) => {
  const found = await openWorld()(name, {...page, ...fields});
  expect([found.total, found.data.length]).toEqual([total, Math.min(total, 20)]);
});

it('makes opportunities of clues, merged, claimed or refused', async () => {
  const ask = openWorld();
  const convert = (clueId: number, merge = false, request = false) =>
    ask(CONVERT, {clueId, merge, request}).then(
      ({message}) => message,
      ({code}) => code,
    );
  const conflict = (clueId: number) =>
    ask('GET /backend/clue/conflict/', {clueId}).then(
      () => 1,
      ({code}) => code,
    );
  expect(await Promise.all([8001, 8002, 8003, 8005].map(conflict))).toEqual([1, -1000, -1001, 1]);
  const done = '商机已创建，请及时跟进';
  expect(await convert(8001)).toBe(done);
  expect(await convert(8002, true)).toBe(done);
  await update(ask, 8004, {provinceId: 440_000});
  expect([await convert(8004), await convert(8005), await convert(8005, false, true)]).toEqual([
    -4000,
    -4213,
    done,
  ]);
  expect((await ask(DETAIL, {opportunityId: 8001})).data).toMatchObject({companyName: '小店通'});
  expect((await ask('GET /backend/opportunity/clues/', {opportunityId: 8002})).data).toHaveLength(3);
  await expect(ask(CONVERT, {clueId: 4_170_302}, PARTNER)).rejects.toMatchObject({code: -101});
  await expect(ask(DETAIL, {opportunityId: 8008})).rejects.toMatchObject({code: -101});
});

it('refuses new names of companies, and merges when it is told how', async () => {
  const ask = openWorld();
  const change = (clueId: number, companyName: string, more: object = {}) =>
    update(ask, clueId, {companyName, checkName: true, ...more}).then(
      ({data}) => data,
      ({code}) => code,
    );
  const names = ['晨光', '晨光美妆', '远山汽车', '', '晨光日化', '星火服务', '共用线索公司', '待审核公司'];
  const refusals = [];
  for (const name of names) refusals.push(await change(8001, name));
  expect(refusals).toEqual([-4001, -1000, -1001, -1002, -1005, -4213, -4111, -4210]);
  expect(await change(8001, '小店通', {provinceId: 460_000, cityId: 0})).toBe(-4207);
  expect([await change(8006, '新公司'), await change(8006, '美妆客户02')]).toEqual([-1004, -1003]);

  expect(
    await change(8001, '晨光美妆', {updateStrategy: 2, clueContactInfos: [{phone: '13911112222'}]}),
  ).toMatchObject({companyName: '晨光美妆'});
  expect((await ask('GET /backend/clue/detail/', {clueId: 8001})).data).toMatchObject({
    clueBelongingStatus: 3,
    clueContactInfos: [{phone: '13911112222'}, {phone: '13900018001'}],
  });
  expect(await change(8006, '新公司', {updateStrategy: 3})).toMatchObject({companyName: '新公司'});
  const {data} = await ask('GET /backend/opportunity/clues/', {opportunityId: 8501});
  expect(data.map((one: any) => [one.clueId, one.companyName])).toEqual(
    [8006, 8001, 8007].map(clueId => [clueId, '新公司']),
  );
});

it('counts what was not opened yet', async () => {
  const ask = openWorld();
  const me = {employeeId: WANG_FANG};
  const {data} = await ask(TRACKS, {...me, ...page, ...all});
  expect(data[0]).toMatchObject({clueId: 8001, haveRead: false, progress: 80, clueBelongingStatus: 1});
  expect((await ask(UNREAD, me)).data).toBe(5);
  await ask('POST /backend/behaviorTrack/read/', {...me, actionIds: [data[0].actionId]});
  expect((await ask(UNREAD, me)).data).toBe(4);
  await expect(ask(TRACKS, {...me, ...page, ...all}, 1000012)).rejects.toThrow(Mistake);
});
