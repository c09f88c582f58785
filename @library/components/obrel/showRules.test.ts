import {setObjectItem, userInstance} from '@library/common/session';
import {beforeEach, expect, it, vi} from 'vitest';
import {filterAssets} from './audience';
import {OBREL_SPLASH_SHOW_INFO_STORAGE_KEY, setObrelDialogShowInfo} from './showRecord';
import {filterAssetsByShowType, getCurrentSplash} from './showRules';

const NOON = new Date('2024-05-15T12:00:00+08:00').getTime();
const minutesAgo = (minutes: number) => NOON - minutes * 60_000;
beforeEach(() => void vi.useFakeTimers({now: NOON, toFake: ['Date']}));

it.each([
  ['within the hour', {show_time: 2}, {todayCount: 1, showTime: minutesAgo(30)}, null],
  ['after exactly an hour', {show_time: 2}, {todayCount: 1, showTime: minutesAgo(60)}, null],
  ['two hours later', {show_time: 2}, {todayCount: 1, showTime: minutesAgo(120)}, 2],
  ['as often as it may', {show_time: 2}, {todayCount: 2, showTime: minutesAgo(120)}, null],
  ['the next day', {show_time: 1}, {todayCount: 1, showTime: minutesAgo(800)}, 1],
  ['without a limit', {}, {todayCount: 9, showTime: minutesAgo(1)}, 10],
  ['never', {show_time: 0}, {todayCount: 0, showTime: minutesAgo(9000)}, null],
])('shows a splash that was seen before: %s', async (_when, asset, record, count) => {
  await setObjectItem(OBREL_SPLASH_SHOW_INFO_STORAGE_KEY, [{id: 1, ...record}]);
  const splash = await getCurrentSplash([{id: 1, ...asset}]);
  expect(splash?.cache ?? null).toEqual(count && [{id: 1, todayCount: count, showTime: NOON}]);
});

it('prefers the splash that was never seen, then the one seen longest ago', async () => {
  const records = [
    {id: 1, todayCount: 1, showTime: minutesAgo(100)},
    {id: 2, todayCount: 1, showTime: minutesAgo(200)},
    {id: 9, todayCount: 1, showTime: minutesAgo(300)},
  ];
  await setObjectItem(OBREL_SPLASH_SHOW_INFO_STORAGE_KEY, records);
  const limited = [1, 2, 3].map(id => ({id, show_time: 5}));
  expect((await getCurrentSplash(limited))?.item.id).toBe(3);
  const second = await getCurrentSplash(limited.slice(0, 2));
  expect(second?.item.id).toBe(2);
  expect(second?.cache.map(({id}) => id)).toEqual([1, 2]);
});

it('keeps the last ten dialogs, and shows a daily one again tomorrow', async () => {
  for (let id = 1; id <= 12; id += 1) await setObrelDialogShowInfo('702', [{id, showTime: NOON}]);
  const daily = [1, 2, 3, 12].map(id => ({id, show_type: 2}));
  const ids = async () => (await filterAssetsByShowType('702', daily)).map(({id}) => id);
  expect(await ids()).toEqual([1, 2]);
  vi.setSystemTime(NOON + 24 * 3600_000);
  expect(await ids()).toEqual([1, 2, 3, 12]);
});

it.each([
  [{}, true],
  [{min_ver: '3.10.0'}, false],
  [{min_ver: '3.8.0', max_ver: '3.10.0'}, true],
  [{role_ids: '[5, 7]'}, true],
  [{role_ids: 'broken'}, false],
  [{dept_ids: '[101]'}, false],
  [{dept_ids: '[12]'}, true],
])('tells whether a user sees %o', async (asset, isSeen) => {
  userInstance.setInfo({employeeId: 1, departmentChains: [12, 13]});
  userInstance.setAllRoles([{id: 7, name: 'a'}]);
  expect(await filterAssets([asset])).toHaveLength(isSeen ? 1 : 0);
});
