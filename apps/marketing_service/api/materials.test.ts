import {AUDITOR_MATERIAL_LIST_PATH, AUDITOR_TOPIC_LIST_PATH} from '@library/common/http/paths';
import {userInstance} from '@library/common/session';
import {BackendFailure} from '@library/shared/http';
import {beforeEach, expect, it, vi} from 'vitest';
import {fetchMaterialList, fetchStudyStatic, fetchTopicList, getCustomers, lacksRights} from '.';
import {learning, portal} from './client';

beforeEach(() => {
  vi.restoreAllMocks();
  userInstance.isAuditorRole = false;
});

const narrowed = {canShares: [], contextTypes: [], firstCategoryIds: [], secondaryCategoryIds: []};
const usual = {
  page: 1,
  size: 20,
  menuCode: 'menu.discover1.yxbd',
  ...narrowed,
  orderClause: '_score',
  keyword: '',
};

it('asks the same of the lists that the app-store auditor sees, and takes no data for an empty list', async () => {
  const send = vi.spyOn(learning, 'send').mockResolvedValue({code: 1, data: null as never});
  expect(await fetchMaterialList()).toEqual({data: [], total: 0, size: 20});
  userInstance.isAuditorRole = true;
  await fetchMaterialList();
  expect(await fetchTopicList()).toEqual([]);
  const asked = send.mock.calls.map(([{path}, fields]) => [path, fields]);
  expect(asked).toEqual([
    ['/container/backend/app/material/v2/list', usual],
    [AUDITOR_MATERIAL_LIST_PATH, usual],
    [AUDITOR_TOPIC_LIST_PATH, {page: 1, size: 5, materialSize: 1, menuCode: 'menu.discover1.yxbd'}],
  ]);
});

it('lets a failed list be seen, and shows nothing learned when the statistics fail', async () => {
  const failure = new BackendFailure('refused', '系统繁忙');
  vi.spyOn(learning, 'send').mockRejectedValue(failure);
  await expect(fetchMaterialList()).rejects.toBe(failure);
  expect(await fetchStudyStatic()).toEqual({
    id: -1,
    studyTime: '0',
    studyCourseNum: '0',
    studyCourseScore: '0',
    month: 0,
  });
});

const answer = (data: object) => ({status: 200, data}) as Parameters<typeof portal.read>[0];
const customers = {items: [{id: 60005, customerName: '美妆客户05'}], total: 45};

it.each([
  [{code: 0, data: customers}, customers],
  [{code: 1, data: customers}, customers],
  [
    {code: 0, data: null},
    {items: [], total: 0},
  ],
])("takes both of the portal's codes for an answer: %o", async (body, expected) => {
  vi.spyOn(portal, 'send').mockImplementation(async () => portal.read(answer(body)));
  expect(await getCustomers({page: 1, limit: 20})).toEqual(expected);
});

it.each([-101, -102])('says in its own words that somebody lacks the rights: %s', code => {
  let failure: unknown;
  try {
    learning.read(answer({code, message: 'no auth'}));
  } catch (error) {
    failure = error;
  }
  expect([failure, lacksRights(failure)]).toEqual([
    expect.objectContaining({message: '权限校验失败', code}),
    true,
  ]);
});
