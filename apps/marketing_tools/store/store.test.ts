import appEventBus from '@library/core/eventBus';
import {type AnswerBody, BackendFailure} from '@library/shared/http';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../api/client';
import {adCase} from '../cases/case.sample';
import {
  countMyCases,
  getCantleCaseDetail,
  markCase,
  requestCantleCaseList,
  searchCantleCaseList,
  unMarkCase,
} from './cases';
import {initFilterSheet} from './filters';
import {getTagList} from './tags';
import {store} from '.';

const backEnd = () => vi.spyOn(toolkit, 'send');
/** An answer that comes when the test says so. */
function later() {
  let resolve: (body: AnswerBody<any>) => void = () => {};
  const promise = new Promise<AnswerBody<any>>(settle => (resolve = settle));
  return {promise, resolve};
}
const library = () => store.getState().cantleCaseManage;
const page = {page: 1, limit: 20};
const mark = {caseId: 800003, caseCategory: 3};

it('counts a star once, however fast it is pressed, and shows what is newest', async () => {
  const send = backEnd().mockResolvedValue({data: [adCase()], total: 1});
  await searchCantleCaseList(page);
  await countMyCases();

  const late = later();
  send.mockReturnValueOnce(late.promise);
  const olderLoad = searchCantleCaseList(page);
  expect(await Promise.all([markCase(mark), markCase(mark)])).toEqual([true, false]);
  late.resolve({data: [adCase()], total: 1});
  await olderLoad;

  expect(library()).toMatchObject({myCaseListTotal: 2, marks: {800003: {remark: true, remarkCount: 13}}});
  await unMarkCase([800003, 800004]);
  expect(library()).toMatchObject({
    myCaseListTotal: 0,
    marks: {800003: {remark: false, remarkCount: 12}, 800004: {remark: false, remarkCount: 0}},
  });
});

it('takes a case without pictures and categories for one', async () => {
  const told = {id: 800003, imageInfos: null, tagVOList: null, remarkCount: 0};
  backEnd()
    .mockResolvedValueOnce({data: [told], total: 1})
    .mockResolvedValueOnce({data: told});
  const bare = {id: 800003, remarkCount: 0};
  expect((await searchCantleCaseList(page)).data).toEqual([bare]);
  expect(await getCantleCaseDetail({cantleCaseId: 800003})).toEqual(bare);
});

it("leaves nothing of a former user's answers", async () => {
  const late = later();
  backEnd().mockReturnValueOnce(late.promise);
  const marked = markCase(mark);
  appEventBus.resetStore();
  late.resolve({data: null});
  expect([await marked, library().marks]).toEqual([false, {}]);
});

it('says with the first page how many native cases there are, and lets a lost count be', async () => {
  const send = backEnd().mockImplementation(async ({path}) =>
    path.includes('native') ? {data: [], total: 3} : {data: null},
  );
  const query = {...page, keyword: '  ', order: 0, precision: 80};
  const {nativeTotal, ...found} = await requestCantleCaseList(query);
  expect([found, await nativeTotal]).toEqual([{data: [], total: 0}, 3]);
  expect(send.mock.calls.map(([, fields]) => fields)).toEqual([
    {...query, keyword: ''},
    {...page, precision: 80},
  ]);
  send.mockImplementation(async ({path}) => {
    if (path.includes('native')) throw new BackendFailure('timeout', '超时');
    return {data: [adCase()], total: 1};
  });
  const uncounted = await requestCantleCaseList(query);
  expect([uncounted.total, await uncounted.nativeTotal]).toEqual([1, 0]);
});

it('keeps the categories that it has when new ones are lost, and completes the regions', async () => {
  const tags = [{tagVo: {id: 0, name: '全部'}}];
  backEnd()
    .mockResolvedValueOnce({data: tags})
    .mockRejectedValueOnce(new BackendFailure('offline', '网络异常'));
  await getTagList();
  await expect(getTagList()).rejects.toThrow('网络异常');
  expect(library().tagList).toEqual(tags);

  const city = (name: string) => ({label: name, value: name});
  backEnd().mockResolvedValueOnce({
    data: [
      {label: '全国', value: 'all', children: null},
      {...city('北京'), children: [city('北京')]},
      {...city('广东'), children: [city('广州'), city('深圳')]},
    ],
  });
  await initFilterSheet();
  expect(library().regions.map(({children}) => children?.map(({value}) => value))).toEqual([
    ['all'],
    ['北京'],
    ['广东全部', '广州', '深圳'],
  ]);
});
