/*
 * Runs the routes of salesTools, shareCustomers and auditorMaterials directly, with no server
 * between. openWorld makes a world with a fixed clock and returns a function that finds a route by
 * its name and calls its answer as one employee. All requests made through one returned function
 * share that world, so in the longer tests the expected numbers depend on the writes before them
 * and on their order. Expected totals also rest on the sample data of the world modules, and shift
 * when that data changes.
 */
import {expect, it} from 'vitest';
import {type Backend, type Call, Mistake} from '../../backend';
import {createWorld} from '../../world';
import {findPerson} from '../../world/people';
import {auditorMaterials, salesTools, shareCustomers} from '.';

/**
 * A fixed moment, because some answers count only what happened today. The written offset makes it
 * the same instant on machines in other time zones.
 */
const NOW = Date.parse('2024-05-15T15:35:00+08:00');

const openWorld = (id = 1000011) => {
  const world = createWorld(() => NOW);
  return async (backend: Backend, name: string, fields: object = {}): Promise<any> => {
    const route = backend.routes[name];
    // A route is either a plain answer or an object that holds one beside its needs. Only the
    // answer is called, so needs plays no part in these tests. A misspelt route name gives
    // undefined here, and the test fails later, at its expectation.
    const answer = typeof route === 'function' ? route : route?.answer;
    // The same fields serve as body and as query, so a test need not know which of them a route
    // reads. Values keep their types: a number stays a number and a File stays a File.
    const call = {body: fields, query: fields, headers: {host: 'localhost'}, world, person: findPerson(id)};
    return answer?.(call as unknown as Call);
  };
};

const MATERIALS = 'POST /container/backend/app/material/v2/list';
const menu = {menuCode: 'menu.discover1.yxbd'};

// Each row holds a description, the query, the expected total and the id of the first hit. The id
// checks the order: sorting by shares keeps the total of 65 but moves 310006 to the front, where
// 310000 stood.
it.each<[string, object, number, string]>([
  ['a menu', menu, 65, '310000'],
  ['what customers may see of its videos', {...menu, canShares: [1], contextTypes: [2]}, 31, '310000'],
  ['the most shared first', {...menu, orderClause: 'share_num'}, 65, '310006'],
  ['a word in a menu', {...menu, keyword: '晨光'}, 41, '310000'],
  ['a word in all videos', {keyword: '晨光', firstCategoryType: 1}, 78, '300000'],
  ['a word in premium courses', {keyword: '晨光', firstCategoryType: 6}, 1, '310005'],
  ['a topic', {topicId: 4200001}, 5, '310000'],
])('finds %s', async (_what, query, total, first) => {
  // The total counts all matches and not just the page: a menu gives 65 although a page holds 20.
  const found = await openWorld()(salesTools, MATERIALS, {page: 1, size: 20, ...query});
  expect([found.total, found.data[0].id]).toEqual([total, first]);
});

it('leads from a share to its customer, and to the track that he leaves', async () => {
  const ask = openWorld();
  const share = {v: '310000', m: 1000011, customerId: 60005, g: 'wf9c'};
  const {data} = await ask(salesTools, 'POST /backend/common/create/kv/object', {params: share, type: 1});
  // The key stored one step before is all that the link carries. The page looks up the material,
  // the sharer and the customer by it.
  const page = await ask(salesTools, 'GET /common/pages/videoContainer/index', {scene: `k=${data.key}`});
  // The s flag lets the dots cross line breaks, so the pattern checks that title, sharer and
  // customer follow each other in this order.
  expect(await page.text()).toMatch(/晨光美妆投放复盘.*王芳 分享给您.*60005/s);
  const unread = 'GET /backend/behaviorTrack/unreadAmount/';
  // Asked after the page was opened, since showShared adds a track for the sharer 1000011 and this
  // route counts his unread ones.
  expect(await ask(salesTools, unread, {employeeId: 1000011})).toEqual({data: 6});
  await expect(ask(salesTools, 'GET /backend/share/url/', {targetId: 1000001})).rejects.toThrow(Mistake);
});

it('keeps what an employee changes on his own card, and empties what he leaves out', async () => {
  const ask = openWorld(1000012);
  const me = {employeeId: 1000012};
  const card = async () => (await ask(salesTools, 'GET /backend/internal/businessCard/detail/', me)).data;
  expect(await card()).toMatchObject({employeeName: '陈晨', weixinNo: 'wx1000012', weixinQrCode: ''});

  const file = new File(['code'], 'code.png', {type: 'image/png'});
  const {data} = await ask(salesTools, 'POST /backend/common/fileUpload/', {file});
  const update = 'POST /backend/internal/businessCard/update/';
  // The update sends no weixinNo, which is why the number wx1000012 seen above is empty
  // afterwards. A caller must send the fields that he wants to keep.
  await ask(salesTools, update, {...me, weixinQrCode: data.fileId});
  expect(await card()).toMatchObject({weixinNo: '', weixinQrCode: data.fileId});
  const picture = await ask(salesTools, 'GET /backend/common/image/', data);
  expect(await picture.text()).toBe('code');
  // The caller is 1000012 and names the card of 1000011, which counts as a wrong request and
  // changes nothing he may see.
  await expect(ask(salesTools, update, {employeeId: 1000011})).rejects.toThrow(Mistake);
});

it('lets a salesperson choose among his customers, and shows the auditor ten materials and five cases', async () => {
  const customers = (status: number[]) =>
    openWorld()(shareCustomers, 'POST /search/common/crm/customer/query', {status, page: 1, limit: 20});
  // An empty list of statuses means no filter and gives 45. Status 2 alone gives 11 and statuses 2
  // and 3 together 23, so 12 customers come from status 3.
  const totals = (await Promise.all([[], [2], [2, 3]].map(customers))).map(({total}) => total);
  expect(totals).toEqual([45, 11, 23]);
  const right = {authCode: 'app_portal.customer.query'};
  const mayChoose = [1000011, 1000001, 1000002].map(id =>
    openWorld(id)(shareCustomers, 'GET /auth/has/code', right),
  );
  expect(await Promise.all(mayChoose)).toEqual([true, true, false].map(hasAuth => ({hasAuth})));
  // The same menu gives 65 materials through salesTools, but 10 through this backend.
  const shown = await openWorld()(auditorMaterials, 'POST /auditor/material/list', {
    ...menu,
    page: 1,
    size: 20,
  });
  expect(shown.total).toBe(10);
  const cases = await openWorld(9000001)(salesTools, 'POST /backend/case/search/auditor/', {page: 1});
  expect(cases.total).toBe(5);
});

/**
 * An id left out arrives as undefined, so openWorld falls back to its default employee. Each call
 * opens a world of its own.
 */
const library = (fields: object = {}, id?: number) =>
  openWorld(id)(salesTools, 'POST /backend/case/search/', {page: 1, limit: 20, ...fields});
const asItOpens = {city: ['all'], industry: 'all', systemOriginList: [0, 12, 15, 24], imageMode: '5,15'};

// Cities come as a flat list or, from the list page, as lists within a list, and both forms must
// be understood. The filters of asItOpens narrow the library from 66 cases to 45.
it.each<[string, object, number]>([
  ['as the library opens', asItOpens, 45],
  ['all styles', {city: ['all']}, 66],
  ['a word', {...asItOpens, keyword: '晨光'}, 9],
  ['a province', {...asItOpens, city: ['广州', '深圳']}, 14],
  ['a city, as the list page writes it', {...asItOpens, city: [['广州']]}, 8],
  ['a higher precision', {precision: 95}, 20],
])('finds ad cases: %s', async (_what, query, total) => {
  expect((await library(query)).total).toBe(total);
});

it('keeps favourites in categories, and counts them', async () => {
  const ask = openWorld();
  const tags = async () =>
    (await ask(salesTools, 'GET /backend/case/tag/list/')).data.map(({tagVo, count}: any) => [
      tagVo.name,
      count,
    ]);
  // The first entry counts each favourite once, with or without a category, so it is not the sum
  // of the others: 5 + 12 + 0 is 17, not 23.
  expect(await tags()).toEqual([
    ['全部', 23],
    ['美妆', 5],
    ['食品', 12],
    ['汽车', 0],
  ]);
  await ask(salesTools, 'POST /backend/case/mark/', {caseId: '800003', caseCategory: '3'});
  await ask(salesTools, 'POST /backend/case/tag/add/', {caseIdList: '[800003]', tagIdList: '[4171001]'});
  const detail = {cantleCaseId: '800003'};
  // Marking and tagging 800003 raises its category from 5 to 6. The list must hold this one
  // category and no other.
  expect((await ask(salesTools, 'GET /backend/case/detail/', detail)).data).toMatchObject({
    title: '晨光美妆人群策略',
    remark: true,
    remarkCount: 13,
    shareCount: 3,
    tagVOList: [{tagVo: {name: '美妆'}, count: 6}],
  });
  await ask(salesTools, 'POST /backend/case/unmark/', {caseIds: '[800003,800005]'});
  // From 24 favourites two are removed, which leaves 22. Both were in the first category, 6 - 2 =
  // 4, and 800005 was also in the second, 12 - 1 = 11.
  expect((await tags()).map(([, count]: [string, number]) => count)).toEqual([22, 4, 11, 0]);
  const colleague = openWorld(1000001);
  expect((await colleague(salesTools, 'GET /backend/case/mine/', {page: 1, limit: 10})).total).toBe(100);
  // The code -102 is the one with which forToolkit turns away people without the right to the
  // toolkit.
  await expect(library({}, 1000016)).rejects.toMatchObject({code: -102});
});

// The last member of a row is the text expected from the second request. Rows without it expect
// the repetition to succeed quietly.
it.each<[string, object, string?]>([
  ['POST /backend/case/mark/', {caseId: '800003', caseCategory: '3'}],
  ['POST /backend/case/unmark/', {caseIds: '[800005]'}],
  ['POST /backend/case/tag/delete/', {id: 4_171_003}],
  ['POST /backend/clue/default/', {clueId: 8007}],
  ['POST /backend/clue/convert/', {clueId: 8001, merge: false, request: false}, '该线索已置为商机'],
])('takes what another phone has done already, or says so: %s', async (name, fields, text = 'done') => {
  const ask = openWorld();
  // The first request is not caught, so a failure here fails the test and can't pass for the
  // expected answer to the second.
  await ask(salesTools, name, fields);
  // Turns each outcome into a text. A Mistake gets a text of its own, so that a wrongly formed
  // request is not confused with a refusal meant for the user.
  const again = ask(salesTools, name, fields).then(
    () => 'done',
    error => (error instanceof Mistake ? 'a mistake' : error.message),
  );
  expect(await again).toBe(text);
});

it('counts what is shared of a case, and who opens it', async () => {
  const ask = openWorld();
  const report = {employeeId: 1000011, sourceType: 2, sourceForm: 2, sourceId: 800003, target: 2};
  await ask(salesTools, 'POST /backend/share/report/', report);
  await ask(salesTools, 'GET /common/pages/cantleCase/index', {scene: 'c=800003&m=1000011'});
  const cases = {viewTypes: '[11]', sourceTypes: '[2]', sourceForms: '[1,2,3,4]', targets: '[1,2,3]'};
  // Asked last, since the report and the opened page before it are to be among the counts. The
  // lists are sent as text, such as [2].
  const counted = await ask(salesTools, 'GET /backend/dashboard/interactive/', cases);
  expect(counted.data).toMatchObject({shareCount: 4, viewCount: 12});
});

it('gives a proposal the same id each time, and shows a new one first in the history', async () => {
  const ask = openWorld();
  const history = async () =>
    (await ask(salesTools, 'GET /backend/gastrel/history/', {page: 0, pageSize: 10})).data;
  const {pages, total} = await history();
  expect([pages.length, total, pages[0].recentClues.map((one: any) => one.nickName)]).toEqual([
    10,
    25,
    ['林晓', '徐雯'],
  ]);
  const {industryId1: industry1, industryId2: industry2, companyName} = pages[0];
  const idFor = async (purpose: number | string) => {
    const fields = {industry1, industry2, purpose, companyName, employeeId: 1000011};
    return (await ask(salesTools, 'POST /backend/gastrel/proposal/', fields)).data.proposalId;
  };
  // The awaits run one after the other. Purpose 2 finds the existing 9525, purpose 1 creates 9526,
  // and the same purpose as text must find 9526 again.
  expect([await idFor(2), await idFor(1), await idFor('1')]).toEqual([9525, 9526, 9526]);
  const later = await history();
  // Three requests add one proposal, 25 + 1 = 26, and the former first entry moves to second
  // place.
  expect([later.total, later.pages[0].purposeName, later.pages[1].purposeName]).toEqual([
    26,
    '线索收集',
    '门店引流',
  ]);
});

it('tells whoever has shared a proposal that it was opened, and shows it under no other token', async () => {
  const ask = openWorld();
  const open = async (g: string): Promise<Response> =>
    ask(salesTools, 'GET /gastrel/gastrelProposal', {g, id: '9525'});
  // An unknown token is tried first and gets 404 although the proposal 9525 exists.
  expect((await open('nobody')).status).toBe(404);
  expect(await (await open('wf9c')).text()).toContain('晨光美妆营销方案');
  const tracks = await ask(salesTools, 'POST /backend/behaviorTrack/list/', {
    employeeId: 1000011,
    page: 1,
    limit: 20,
  });
  // Searches the whole track as text, so the test does not depend on the field that holds the
  // title. The newest track has to come first.
  expect(JSON.stringify(tracks.data[0])).toContain('查看了晨光美妆营销方案');
});
