import {formatOpts, landscapeOverlays} from '@library/shared/ui/landscape';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import * as kit from 'vantel';
import * as inner from 'vantel/inner';

const nothing = undefined;

it.each([
  ['alert', '完成', [{text: '确定', style: 'confirm', onPress: nothing}]],
  [
    'confirm',
    {content: '完成', cancelText: '', operationNodes: [{text: '保存'}, {}] as {text: string}[]},
    [
      {text: '取消', style: 'cancel', onPress: nothing},
      {text: '确定', style: 'confirm', onPress: nothing},
    ],
  ],
  ['confirm', {content: '完成', operationNodes: [{text: '我知道了'}]}, [{text: '我知道了'}]],
  ['show', {content: '完成', okText: '好'}, [{text: '好', style: 'default', onPress: nothing}]],
])('fills in what a dialog of the kind %s leaves open', (kind, options, operationNodes) => {
  expect(formatOpts(options, kind)).toMatchObject({title: '温馨提示', content: '完成', operationNodes});
});

it('takes a turned dialog away after its answer, and turned notices after their time', async () => {
  vi.useFakeTimers();
  render(<kit.Provider />);
  const {LandscapeToast, LandSpaceDialog} = landscapeOverlays({...kit, ...inner});
  const happened: string[] = [];
  act(() => {
    LandSpaceDialog.confirm(
      {content: '删除？', onOk: () => happened.push('ok'), onDisappear: () => happened.push('gone')},
      true,
    );
    LandscapeToast.info('第一条', true);
    LandscapeToast.success('第二条', true, {duration: 2000});
  });
  expect(screen.getByText('第一条')).toBeDefined();
  fireEvent.click(screen.getByText('确定'));
  await act(() => vi.advanceTimersByTimeAsync(1500));
  expect(happened).toEqual(['ok', 'gone']);
  expect(screen.queryByText('删除？') ?? screen.queryByText('第一条')).toBeNull();
  expect(screen.getByText('第二条')).toBeDefined();
  await act(() => vi.advanceTimersByTimeAsync(1500));
  expect(screen.queryByText('第二条')).toBeNull();
});
