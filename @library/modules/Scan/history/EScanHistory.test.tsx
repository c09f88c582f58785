import {InHost} from '@library/core/navigation/host.sample';
import {act, render, screen} from '@testing-library/react';
import {it, vi} from 'vitest';
import {EScanHistory} from './EScanHistory';
import {ScanHistoryStore} from './store';

it('calls the day of a scan by another name once midnight has passed', async () => {
  vi.setSystemTime('2024-05-15T20:00:00+08:00');
  await ScanHistoryStore.pushHistory({type: 'text', url: 'A-03', realUrl: 'A-03'});
  render(<EScanHistory />, {wrapper: InHost});
  await screen.findByText('今天 05月15日');
  vi.setSystemTime('2024-05-16T08:00:00+08:00');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  screen.getByText('昨天 05月15日');
});
