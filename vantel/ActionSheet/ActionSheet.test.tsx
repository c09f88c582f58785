import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {ActionSheet, Portal, Provider} from 'vantel';
import {ActionSheetPanel} from 'vantel/inner';

const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

it('keeps the second sheet that a choice in the first one opens', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  const chosen = vi.fn(() => ActionSheet.show({options: [{text: 'second'}]}));
  const options = [{text: 'one'}, {text: 'two', key: 7}];
  act(() => ActionSheet.show({options, onChange: chosen}));
  await pass(400);

  fireEvent.click(screen.getByText('two'));
  fireEvent.click(screen.getByText('one'));
  await pass(400);
  expect(chosen.mock.calls).toEqual([['two', 1, options[1]]]);
  expect(screen.queryByText('one')).toBeNull();
  expect(screen.getByText('second')).toBeDefined();

  act(() => ActionSheet.close());
  expect(screen.queryByText('second')).toBeNull();
});

it('takes away a panel that a screen has added itself, not the sheet that follows it', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  const onCancel = () => ActionSheet.show({options: [{text: 'next'}]});
  act(() => {
    const own = Portal.add(<ActionSheetPanel isFunctionCall cancelText="cancel" onCancel={onCancel} />);
    ActionSheetPanel.INSTANCE_ID = own.key;
    ActionSheetPanel.PORTAL_NAME = own.portalName;
  });
  expect(screen.getByText('暂无可选项')).toBeDefined();
  fireEvent.click(screen.getByText('cancel'));
  await pass(400);
  expect(screen.queryByText('cancel')).toBeNull();
  expect(screen.getByText('next')).toBeDefined();
});
