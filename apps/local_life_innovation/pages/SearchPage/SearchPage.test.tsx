import {appStorage} from '@library/common/session';
import {startHost} from '@library/core/navigation/host.sample';
import {localServices} from '@library/shared/localLife';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {privateCustomers} from '../../customers/searches';
import {SearchPage} from './SearchPage';

it('shows the beginning of a long search, and searches for all of it', async () => {
  const send = vi.spyOn(localServices, 'send').mockResolvedValue({});
  await appStorage.setItem(privateCustomers.key, JSON.stringify(['北京晨光餐饮管理有限公司']));
  const {next} = startHost({Home: () => null, SearchPage});
  await next('SearchPage', {config: privateCustomers});
  const chip = await screen.findByText('北京晨光餐饮管理有限...');
  await act(async () => fireEvent.click(chip));
  expect(send.mock.calls.at(-1)?.[1]).toMatchObject({companyName: '北京晨光餐饮管理有限公司', pageNumber: 1});
});

it('forgets the searches that the user removes', async () => {
  await appStorage.setItem(privateCustomers.key, JSON.stringify(['晨光']));
  const {next} = startHost({Home: () => null, SearchPage});
  await next('SearchPage', {config: privateCustomers});
  await screen.findByText('晨光');
  fireEvent.click(screen.getByLabelText(/^清空/));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('清理成功');
  expect(screen.queryByText('晨光')).toBeNull();
  expect(await appStorage.getItem(privateCustomers.key)).toBeNull();
});
