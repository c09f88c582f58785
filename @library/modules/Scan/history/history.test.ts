import {fetchCaller} from '@library/common/http';
import {appStorage} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {beforeEach, expect, it, vi} from 'vitest';
import {groupByDay} from './groupByDay';
import {ScanHistoryStore, type ScanHistoryEntry, type ScanRecord} from './store';

const scanned = (more: Partial<ScanRecord> = {}): ScanRecord => ({
  type: 'text',
  url: 'A-03',
  realUrl: 'A-03',
  ...more,
});

const titles = async () => (await ScanHistoryStore.getHistory()).map(({title}) => title);

/** The back end answers when the test says so. */
let tellTitle: (answer: unknown) => void;
beforeEach(() => {
  vi.spyOn(fetchCaller, 'post').mockReturnValue(new Promise(resolve => (tellTitle = resolve)));
});

it('keeps two codes of one moment, under what they were', async () => {
  await appStorage.setItem('SCAN_HISTORY_STORAGE_KEY', '{"not": "a list"}');
  const web = ScanHistoryStore.pushHistory(scanned({type: 'h5', timestamp: 2, description: '海报'}));
  await ScanHistoryStore.pushHistory(scanned({timestamp: 1, description: '贵宾码'}));
  tellTitle({title: '会话'});
  expect(await web).toBe(true);
  expect(await titles()).toEqual(['打开链接: 会话', '识别文字-贵宾码']);
});

it('keeps the last hundred', async () => {
  for (let timestamp = 1; timestamp <= 101; timestamp += 1) {
    await ScanHistoryStore.pushHistory(scanned({timestamp}));
  }
  const history = await ScanHistoryStore.getHistory();
  expect([history.length, history.at(-1)?.timestamp]).toEqual([100, 2]);
});

it('shows the next user nothing of a code whose title came late', async () => {
  const push = ScanHistoryStore.pushHistory(scanned({type: 'h5'}));
  appEventBus.resetStore();
  tellTitle({title: '会话'});
  expect(await push).toBe(false);
  expect(await titles()).toEqual([]);
});

it('puts the codes under their days', () => {
  const now = new Date(2024, 4, 15, 0, 30);
  const at = (...date: [number, number, number, number]) =>
    ({timestamp: new Date(...date).getTime()}) as ScanHistoryEntry;
  const history = [at(2024, 4, 14, 23), at(2023, 11, 31, 8), at(2024, 4, 15, 0), at(2024, 4, 5, 9)];
  expect(
    groupByDay([...history, at(2024, 4, 14, 1)], now).map(day => [day.title, day.entries.length]),
  ).toEqual([
    ['今天 05月15日', 1],
    ['昨天 05月14日', 2],
    ['周日 05月05日', 1],
    ['周日 2023年12月31日', 1],
  ]);
});
