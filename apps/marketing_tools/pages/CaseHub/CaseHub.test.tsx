import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {adCase} from '../../cases/case.sample';
import {store} from '../../store';
import {CaseHub} from './CaseHub';

it('empties the search field for another word, and keeps the cases of the last one meanwhile', async () => {
  const asked: unknown[] = [];
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields: any): Promise<any> => {
    if (!path.includes('/case/search/')) return {data: []};
    asked.push(fields.keyword);
    return {data: [adCase({title: fields.keyword ? '晨光美妆' : '味来食品'})], total: 1};
  });
  startHost({CaseHub}, store);
  await screen.findByText('味来食品');
  const field = screen.getByPlaceholderText('请输入广告案例关键词');
  fireEvent.change(field, {target: {value: '晨光'}});
  fireEvent.keyDown(field, {key: 'Enter'});
  await screen.findByText('晨光美妆');
  expect(document.activeElement).not.toBe(field);

  fireEvent.click(screen.getByLabelText('清除'));
  expect(field).toHaveProperty('value', '');
  expect(document.activeElement).toBe(field);
  screen.getByText('搜索历史');
  screen.getByText('晨光美妆');
  expect(asked).toEqual(['', '晨光']);

  fireEvent.click(screen.getByText('晨光'));
  expect(field).toHaveProperty('value', '晨光');
  asked.length = 0;
  fireEvent.click(screen.getByText('原生录屏'));
  await vi.waitFor(() => expect(asked).toEqual(['晨光']));
});

it('ends with an empty page, also where the back end counts more cases than it gives', async () => {
  const pages: number[] = [];
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields: any): Promise<any> => {
    if (path.includes('/case/search/')) pages.push(fields.page);
    if (!path.includes('/case/search/') || fields.page > 1) return {data: [], total: 3};
    return {data: [adCase({title: '晨光美妆'})], total: 3};
  });
  startHost({CaseHub}, store);
  let above: HTMLElement | null = await screen.findByText('晨光美妆');
  for (; above; above = above.parentElement) fireEvent.scroll(above);
  await screen.findByText('没有更多了');
  expect(pages).toEqual([1, 2]);
});
