import {GeoManager, type LocationData} from '@library/common/location';
import {startHost} from '@library/core/navigation/host.sample';
import {localServices} from '@library/shared/localLife';
import {act, screen} from '@testing-library/react';
import {AppState, type AppStateStatus} from 'react-native';
import {expect, it, vi} from 'vitest';
import {ClueManagement} from './ClueManagement';

it('measures the distances of leads anew once the user has gone to one of them', async () => {
  const listeners: ((state: AppStateStatus) => void)[] = [];
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    listeners.push(listener);
    return {remove() {}} as never;
  });
  let latitude = 39.9;
  vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async answer =>
    answer({data: {latitude, longitude: 116.4} as LocationData}),
  );
  vi.spyOn(localServices, 'send').mockImplementation((async ({path}: {path: string}, fields: any) => {
    if (!path.includes('publicSea')) return {data: []};
    const distance = fields.geoSearchReq.lat === 39.9 ? '5.2km' : '20m';
    return {data: {items: [{leadId: 1, poiName: '晨光面馆', distance}], total: 1}};
  }) as never);
  startHost({ClueManagement});
  await screen.findByText('5.2km');

  const tell = (state: AppStateStatus) => act(async () => listeners.forEach(listener => listener(state)));
  await tell('background');
  latitude = 39.95;
  vi.useFakeTimers({toFake: ['Date'], now: Date.now() + 20 * 60_000});
  await tell('active');
  await screen.findByText('20m');
  expect(screen.queryByText('5.2km')).toBeNull();
});
