import {renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import type {EditorHandle} from './handle';
import {type EditorPlaces, useEditor} from './useEditor';

const editor = () =>
  ({dismissKeyboard: vi.fn(), focusContentEditor: vi.fn(), sendAction: vi.fn()}) as unknown as EditorHandle;

it.each([
  ['under the keyboard', {top: 400, cursor: 100}, 270],
  ['at the start of that section', {top: 400, cursor: 0}, 170],
  ['in sight', {top: 100, cursor: 0}, undefined],
  ['in sight without a keyboard', {top: 400, cursor: 100, keyboard: undefined}, undefined],
  ['under the tools of a page that the browser has made lower', {top: 600, cursor: 100, keyboard: 0}, 80],
])('scrolls to a cursor that is %s', (_where, {top, cursor, ...more}, y) => {
  const scrollTo = vi.fn();
  const section = {measureLayout: (_to: unknown, tell: (left: number, top: number) => void) => tell(0, top)};
  const places = {
    scrollRef: {current: {scrollTo, getInnerViewNode: () => 1}},
    segmentContainerRefCollection: {current: {0: section}},
    scrollViewHeight: {current: 700},
    currScrollY: {current: 0},
    keyboardHeight: {current: 'keyboard' in more ? more.keyboard : 300},
  } as unknown as EditorPlaces;
  const {result} = renderHook(() => useEditor(places));
  result.current.onCursorPosition(cursor);
  expect(scrollTo).not.toHaveBeenCalled();
  result.current.onFocus(0);
  result.current.onCursorPosition(cursor);
  expect(scrollTo.mock.calls).toEqual(y === undefined ? [] : [[{y, animated: true}]]);
});

it('asks all editors that are there, and gives the focus back to the one that had it', () => {
  const nowhere = {current: undefined} as never;
  const {result} = renderHook(() =>
    useEditor({
      scrollRef: nowhere,
      segmentContainerRefCollection: nowhere,
      scrollViewHeight: nowhere,
      currScrollY: nowhere,
      keyboardHeight: nowhere,
    }),
  );
  const [first, gone, last] = [editor(), editor(), editor()];
  for (const [at, one] of [first, gone, last].entries()) result.current.setEditorRef(one, at);
  result.current.setEditorRef(null, 1);
  result.current.refocusEditor();
  result.current.onFocus(0);
  result.current.refocusEditor();
  result.current.blurAllEditor();
  result.current.resetEditor();
  expect(first.focusContentEditor).toHaveBeenCalledOnce();
  expect(last.dismissKeyboard).toHaveBeenCalledOnce();
  expect(last.sendAction).toHaveBeenCalledWith('clear_content');
  expect(gone.dismissKeyboard).not.toHaveBeenCalled();
});
