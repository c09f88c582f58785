import {expect, it, vi} from 'vitest';
import {TimedRows} from './rows';

const settle = (time = 0) => vi.advanceTimersByTimeAsync(time);

it('tells after each page what it brought, and asks again only where there may be more', async () => {
  vi.useFakeTimers();
  const answers: (readonly number[] | undefined | Error)[] = [
    [1, 2],
    new Error('offline'),
    undefined,
    [3, 4],
    [],
  ];
  const fetchData = vi.fn(async () => {
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const paged = new TimedRows<number>({fetchData, pagination: {page: 1, limit: 2}});
  const now = () => [paged.state().phase, paged.state().rows.length];
  void paged.reset();
  await settle();
  expect(now()).toEqual(['loaded', 2]);
  await settle(1800);
  paged.reachEnd();
  await settle();
  expect(now()).toEqual(['more', 2]);
  paged.reachEnd();
  expect(fetchData).toHaveBeenCalledTimes(2);
  void paged.more();
  await settle(1000);
  expect(now()).toEqual(['emptied', 2]);
  await settle(800);
  expect(now()).toEqual(['more', 2]);
  void paged.more();
  await settle(1800);
  expect(now()).toEqual(['more', 4]);
  paged.reachEnd();
  await settle(1800);
  expect(now()).toEqual(['end', 4]);
  expect(fetchData).toHaveBeenLastCalledWith({page: 3, limit: 2}, false);
});

it('brings the next page to who has scrolled to the end while the last one was told of', async () => {
  vi.useFakeTimers();
  const fetchData = vi.fn(async () => [1, 2]);
  const paged = new TimedRows<number>({fetchData, pagination: {page: 1, limit: 2}});
  void paged.reset();
  await settle();
  paged.reachEnd();
  await settle(1799);
  expect(fetchData).toHaveBeenCalledTimes(1);
  await settle(1);
  expect(paged.state()).toMatchObject({phase: 'loaded', rows: [1, 2, 1, 2]});
  await settle(1800);
  expect(fetchData).toHaveBeenCalledTimes(2);
});

it('begins again with the first page after a reset, and offers more rows after a pull that failed', async () => {
  vi.useFakeTimers();
  const pages: number[] = [];
  let answer: () => Promise<readonly number[]> = async () => [1, 2];
  const fetchData = ({page}: {page: number}) => {
    pages.push(page);
    return answer();
  };
  const paged = new TimedRows<number>({fetchData, pagination: {page: 0, limit: 2}});
  void paged.reset();
  await settle();
  answer = () => Promise.reject(new Error('offline'));
  void paged.refresh();
  await settle();
  expect(paged.state()).toMatchObject({phase: 'more', rows: [1, 2]});

  void paged.reset();
  await settle();
  expect(paged.state()).toMatchObject({phase: 'more', rows: []});
  answer = async () => [];
  void paged.more();
  await settle(1000);
  expect(paged.state().phase).toBe('emptied');
  await settle(800);
  expect(paged.state().phase).toBe('end');
  expect(pages).toEqual([0, 0, 0, 0]);
});
