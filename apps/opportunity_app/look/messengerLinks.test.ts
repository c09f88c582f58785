import {Linking} from 'react-native';
import {expect, it, vi} from 'vitest';
import {openSalesMiniProgram} from './messengerLinks';

it('opens the page of a task in the sales mini-program', async () => {
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openSalesMiniProgram('/pages/TaskDetail/index', {primaryKey: '4250201'});
  const {searchParams} = new URL(openURL.mock.lastCall?.[0] ?? '');
  expect(searchParams.get('path')).toBe('/pages/TaskDetail/index?primaryKey=4250201');
});
