import {userInstance} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {TrackUpdateToast} from './notices';
import {contentLinesOf, durationText, titleOf, titlePartsOf} from './text';
import {visitorTrack} from './track.sample';
import {TrackItem} from './TrackItem';
import type {VisitorTrack} from './types';

it.each<[what: string, fields: Partial<VisitorTrack>, title: string]>([
  ['the back end filled it', {originTitle: ''}, '看了'],
  ['a template without places', {originTitle: '看了 ${}', contentFilling: {name: '案例'}}, '看了'],
  [
    'one place without a value',
    {originTitle: '${name}看了${what} ${}', contentFilling: {name: '林晓'}},
    '林晓看了 ${}',
  ],
  [
    'a web address',
    {originTitle: '看了${url}', contentFilling: {url: 'https://a.example'}},
    '看了https://a.example',
  ],
  ['a name that every record has', {originTitle: '看了${constructor}', contentFilling: {}}, '看了'],
])('writes the title of a track: %s', (_what, fields, title) => {
  expect(titleOf(visitorTrack({title: '看了', ...fields}))).toBe(title);
});

it('finds the links of a title, and the values of the lines below it', () => {
  const track = visitorTrack({
    originTitle: '${name}看了${url}和${title}',
    contentFilling: {name: '林晓', url: 'https://a.example', title: '案例', link: 'app://b'},
    originContent: '所在地:${name}\n主题：${title}\n没有更多',
  });
  expect(titlePartsOf(track)).toEqual([
    {text: '林晓'},
    {text: '看了'},
    {text: '详情链接', url: 'https://a.example'},
    {text: '和'},
    {text: '案例', link: 'app://b'},
  ]);
  expect(contentLinesOf(track)).toEqual([
    {label: '所在地', value: '林晓'},
    {label: '主题', value: '案例'},
    {label: '没有更多'},
  ]);
  expect(contentLinesOf(visitorTrack({originContent: ''}))).toEqual([]);
});

it('writes how long somebody read, without whole days', () => {
  expect([65, 3600, 0, 86_461, '75', undefined].map(durationText)).toEqual([
    '01 分 05 秒',
    '01 时 00 秒',
    '00 秒',
    '01 分 01 秒',
    '',
    '',
  ]);
});

it('takes the dot away before the page opens, and tells only staff whose a visitor is', () => {
  const open = vi.fn();
  const track = visitorTrack();
  const info = vi.spyOn(userInstance, 'getInfo').mockReturnValue({employeeType: 0} as never);
  const {container, unmount} = render(<TrackItem radarInfo={track} navigateToDetail={open} />);
  expect(container.textContent).toBe(
    '林晓跟进中的线索2024-05-15 15:20浏览案例浏览了案例《晨光美妆人群策略》' +
      '阅读进度:  80% | 用时 01 分 15 秒所在地: 深圳市关注内容: 人群定向',
  );
  fireEvent.click(screen.getByText('浏览了案例《晨光美妆人群策略》'));
  expect(open).toHaveBeenCalledWith(track);
  expect(screen.queryByLabelText('未读')).toBeNull();
  unmount();

  info.mockReturnValue({employeeType: 1} as never);
  render(<TrackItem radarInfo={track} navigateToDetail={open} />);
  expect(screen.queryByText('跟进中的线索')).toBeNull();
});

it.each([
  [0, '暂无更多客户轨迹'],
  [99, '更新了99条客户轨迹'],
  [100, '更新了99+条客户轨迹'],
])('says what a pull has brought: %i', (total, text) => {
  render(<TrackUpdateToast total={total} />);
  screen.getByText(text);
});
