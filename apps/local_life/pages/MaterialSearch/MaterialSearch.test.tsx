import {startHost} from '@library/core/navigation/host.sample';
import {localServices} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {MaterialSearch} from './MaterialSearch';

const answers = vi.fn<(path: string, fields: object) => Promise<unknown>>();

beforeEach(() => {
  answers.mockReset();
  vi.spyOn(localServices, 'send').mockImplementation(
    async ({path}, fields) => ({code: 0, data: await answers(path, fields as object)}) as never,
  );
});

async function open(params: object) {
  startMicroApp({appKey: 'local_life', routes: {MaterialSearch}});
  await startHost({MyPage: () => <p>我的</p>}).openApp('local_life', 'MaterialSearch', params);
}

const search = (placeholder: string, text: string) => {
  const field = screen.getByPlaceholderText(placeholder);
  fireEvent.change(field, {target: {value: text}});
  fireEvent.keyDown(field, {key: 'Enter'});
};

it('hands over the shop that was found for the newest word', async () => {
  const onSearchCallback = vi.fn();
  let answerLate: (rows: unknown) => void = () => {};
  const late = new Promise(resolve => (answerLate = resolve));
  answers.mockResolvedValueOnce(null).mockReturnValueOnce(late);
  answers.mockResolvedValueOnce([{poiName: '海棠火锅', poiId: '6610000001'}]);
  await open({key: 'poi', city: '北京', onSearchCallback});
  await screen.findByText('暂无搜索结果');

  search('请输入POI ID或POI名称', '青禾');
  search('请输入POI ID或POI名称', '海棠');
  const shop = await screen.findByText('海棠火锅');
  await act(async () => answerLate([{poiName: '青禾咖啡', poiId: '6610000002'}]));
  expect(screen.queryByText('青禾咖啡')).toBeNull();
  screen.getByText('POI ID：6610000001');
  expect(answers.mock.calls).toEqual([
    ['/materials/poi/fuzzySearch', {city: '北京'}],
    ['/materials/poi/fuzzySearch', {city: '北京', keyword: '青禾'}],
    ['/materials/poi/fuzzySearch', {city: '北京', keyword: '海棠'}],
  ]);

  fireEvent.click(shop);
  expect(onSearchCallback.mock.calls).toEqual([['poi', {name: '海棠火锅', id: '6610000001'}]]);
});

it('keeps the accounts that were found when another search fails, and tries again', async () => {
  answers.mockResolvedValueOnce([{enterpriseAccountName: '北京海棠', enterpriseAccountId: 88101}]);
  await open({key: 'constructor', onSearchCallback: 'alert'});
  await screen.findByText('企业号UID：88101');

  answers.mockRejectedValueOnce(new Error('offline'));
  search('请输入企业号UID或商户名称', '青禾');
  await screen.findByText('搜索失败，请重试');
  const retry = await screen.findByText('重试');
  screen.getByText('北京海棠');

  answers.mockResolvedValueOnce([{enterpriseAccountName: '北京青禾', enterpriseAccountId: 88102}]);
  fireEvent.click(retry);
  fireEvent.click(await screen.findByText('北京青禾'));
  await screen.findByText('我的');
});
