import {renderHook, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {cardSettingsApi, type CustomComponentConfig} from './cardSettings';
import {useCardChoice} from './useCardChoice';

it('reads the settings again only when the save of the last visit has ended', async () => {
  const card = {id: 1, code: 'a', appKey: 'crm', name: '一', order: 1, show: true};
  let kept: CustomComponentConfig = {employeeConfig: [card], defaultConfig: []};
  const read = vi.spyOn(cardSettingsApi, 'read').mockImplementation(async () => kept);
  let endSave = () => {};
  vi.spyOn(cardSettingsApi, 'save').mockImplementation(
    (_module, employeeConfig) =>
      new Promise(resolve => {
        endSave = () => {
          kept = {...kept, employeeConfig};
          resolve();
        };
      }),
  );

  const first = renderHook(() => useCardChoice(50));
  await waitFor(() => expect(first.result.current.choice.showList).toEqual([card]));
  first.result.current.setChoice({showList: [], hideList: [card]});
  await waitFor(() => expect(first.result.current.choice.showList).toEqual([]));
  first.unmount();

  const second = renderHook(() => useCardChoice(50));
  await Promise.resolve();
  expect(read).toHaveBeenCalledOnce();
  endSave();
  await waitFor(() => expect(second.result.current.choice.hideList).toEqual([{...card, show: false}]));
});
