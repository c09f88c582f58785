import {useRouteParams} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {adCase} from '../../cases/case.sample';
import {store} from '../../store';
import {CaseHubItemDetail} from './CaseHubItemDetail';

it('knows the categories of a case also after they were changed, and opens its whole landing page', async () => {
  const tags = ['全部', '美妆', '食品'].map((name, id) => ({tagVo: {id, name}}));
  let filed = [1];
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields: any): Promise<any> => {
    if (path.endsWith('/tag/list/')) return {data: tags};
    if (path.endsWith('/tag/add/')) filed = fields.tagIdList;
    if (!path.endsWith('/case/detail/')) return {data: null};
    const tagVOList = tags.filter(({tagVo}) => filed.includes(tagVo.id));
    return {data: adCase({id: fields.cantleCaseId, webUrl: 'https://a.example/ad', remark: true, tagVOList})};
  });
  const opened = vi.fn();
  const GeneralWebview = () => void opened(useRouteParams());
  const host = startHost({Start: () => null, CaseHubItemDetail, GeneralWebview}, store);
  await host.next('CaseHubItemDetail', {cantleCaseId: 800005});
  fireEvent.click(await screen.findByText('编辑分类 >'));
  await screen.findByLabelText('移除美妆');
  fireEvent.click(screen.getByLabelText('食品'));
  await act(async () => fireEvent.click(screen.getByText('完成')));
  expect(filed).toEqual([1, 2]);
  fireEvent.click(screen.getByText('编辑分类 >'));
  await screen.findByLabelText('移除食品');

  fireEvent.click(screen.getByText('点击查看完整版落地页'));
  const page = {url: 'https://a.example/ad', title: '案例详情'};
  await vi.waitFor(() => expect(opened).toHaveBeenLastCalledWith(page));
});

it.each([
  [2, false],
  [3, true],
  [4, false],
  [5, true],
  [15, true],
])('shows an ad of kind %s above its landing page: %s', async (imageMode, isShown) => {
  const one = adCase({id: 800100 + imageMode, imageMode, webUrl: 'https://a.example/ad'});
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}): Promise<any> => ({
    data: path.endsWith('/case/detail/') ? one : [],
  }));
  const {next} = startHost({Start: () => null, CaseHubItemDetail}, store);
  await next('CaseHubItemDetail', {cantleCaseId: one.id});
  await screen.findByText('点击查看完整版落地页');
  expect(screen.queryByText('落地页') !== null).toBe(isShown);
});
