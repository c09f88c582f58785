import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../api/client';
import {timeLines} from './timeline';
import {visitorTrack} from './track.sample';
import {TrackTimeline} from './TrackTimeline';

it('loses no page that failed, shows each track once and ends with a short page', async () => {
  const tracks = (first: number, count: number) =>
    Array.from({length: count}, (_, at) =>
      visitorTrack({actionId: first + at, actionLabel: `动作${first + at}`}),
    );
  const failure = new BackendFailure('offline', '网络异常');
  const answers = [failure, tracks(1, 20), failure, tracks(20, 5)];
  const pages: unknown[] = [];
  vi.spyOn(toolkit, 'send').mockImplementation(async (_operation, fields): Promise<any> => {
    pages.push((fields as {page: number}).page);
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return {data: answer};
  });
  const Page = () => <TrackTimeline of={{clueId: 8001}} />;
  startHost({Page});
  const more = async () => fireEvent.click(await screen.findByText('加载更多'));

  await screen.findByText('网络异常');
  expect(screen.queryByText('暂无数据')).toBeNull();
  await more();
  await screen.findByText('动作20');
  await more();
  await waitFor(() => expect(pages).toHaveLength(3));
  await more();
  await screen.findByText('动作24');
  expect(pages).toEqual([1, 1, 2, 2]);
  expect(screen.getAllByText('动作20')).toHaveLength(1);
  expect(screen.queryByText('加载更多')).toBeNull();
});

it.each([
  ['2024-05-15 00:05', ['今天', '00:05']],
  ['2024-05-14 23:59', ['昨天', '23:59']],
  ['2024-05-13 12:00', ['05-13', '12:00']],
  ['2023-12-31 12:00', ['2023', '12-31', '12:00']],
])('tells of %s as %j', (time, lines) => {
  expect(timeLines(time, new Date(2024, 4, 15, 15, 35))).toEqual(lines);
});
