import {type RefObject, useRef, useState} from 'react';
import type {ScrollView, View} from 'react-native';
import type {EditorSegment} from '../model/types';
import type {EditorHandle} from './handle';
import {DAILY_REPORT_MESSAGE_TYPE} from './messages';

type Holder<Value> = RefObject<Value>;

export type EditorPlaces = {
  scrollRef: Holder<ScrollView | null>;
  /** What frames each section. */
  segmentContainerRefCollection: Holder<Record<number, View | null | undefined>>;
  scrollViewHeight: Holder<number | undefined>;
  currScrollY: Holder<number>;
  /** Absent until a keyboard has been there. */
  keyboardHeight: Holder<number | undefined>;
};

/** How far the cursor is hidden by the keyboard and its toolbar. */
export const hiddenBelow = (at: {
  /** Of the section within what scrolls, and of the cursor within the section. */
  top: number;
  cursor: number;
  scrolled: number;
  viewHeight: number;
  keyboardHeight: number;
}): number => {
  const cursorBottom = at.top + at.cursor + 50 - at.scrolled;
  return Math.max(0, cursorBottom + at.keyboardHeight + 160 - at.viewHeight - 40);
};

/** All editors of a report: which one has the cursor, and that it is seen. */
export function useEditor(places: EditorPlaces) {
  const editors = useRef(new Map<number, EditorHandle>());
  const cursor = useRef(0);
  const [currFocusSegment, setCurrFocusSegment] = useState<number>();
  const focused = useRef<number>(undefined);
  const focus = (section: number | undefined) => {
    focused.current = section;
    setCurrFocusSegment(section);
  };
  const all = (ask: (editor: EditorHandle) => void) => () => editors.current.forEach(ask);

  function scrollToCursor() {
    const scroll = places.scrollRef.current;
    const viewHeight = places.scrollViewHeight.current;
    const section =
      focused.current === undefined
        ? undefined
        : places.segmentContainerRefCollection.current[focused.current];
    if (!scroll || !section || viewHeight === undefined) return;
    section.measureLayout(
      scroll.getInnerViewNode(),
      (_left, top) => {
        const {currScrollY, keyboardHeight} = places;
        if (keyboardHeight.current === undefined) return;
        const hidden = hiddenBelow({
          top,
          cursor: cursor.current,
          scrolled: currScrollY.current,
          viewHeight,
          keyboardHeight: keyboardHeight.current,
        });
        if (hidden > 0) scroll.scrollTo({y: currScrollY.current + hidden, animated: true});
      },
      () => {},
    );
  }
  /** For after the page's layout has changed. */
  const reScroll = useRef(scrollToCursor);

  return {
    setEditorRef(editor: EditorHandle | null, section: number) {
      if (editor) editors.current.set(section, editor);
      else editors.current.delete(section);
    },
    getEditor: (section: number) => editors.current.get(section),
    onFocus: focus,
    currFocusSegment,
    setCurrFocusSegment: focus,
    get focusEditor() {
      return focused.current === undefined ? undefined : editors.current.get(focused.current);
    },
    refocusEditor() {
      if (focused.current !== undefined) editors.current.get(focused.current)?.focusContentEditor();
    },
    blurAllEditor: all(editor => editor.dismissKeyboard()),
    onCursorPosition(y = 0) {
      cursor.current = y;
      scrollToCursor();
    },
    reScroll,
    resetEditor: all(editor => editor.sendAction(DAILY_REPORT_MESSAGE_TYPE.CLEAR_CONTENT)),
    resetEditorWithoutCache: all(editor =>
      editor.sendAction(DAILY_REPORT_MESSAGE_TYPE.CLEAR_CONTENT_WITHOUT_CACHE),
    ),
    setEditorContent: (section: number, segments: readonly EditorSegment[]) =>
      editors.current.get(section)?.sendAction('content', 'initContent', segments),
  };
}
