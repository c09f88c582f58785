import {type RefObject, useRef, useState} from 'react';
import type {ScrollView, View} from 'react-native';
import type {EditorSegment} from '../model/types';
import type {EditorHandle} from './handle';
import {DAILY_REPORT_MESSAGE_TYPE} from './messages';

type Holder<Value> = RefObject<Value>;

export type EditorPlaces = {
  scrollRef: Holder<ScrollView | null>;
  /** The frames of the sections. */
  segmentContainerRefCollection: Holder<Record<number, View | null | undefined>>;
  scrollViewHeight: Holder<number | undefined>;
  currScrollY: Holder<number>;
  /** The height that a keyboard covers. Absent or 0 also where the browser makes the page lower itself. */
  keyboardHeight: Holder<number | undefined>;
};

/** The part of the room above a keyboard that its tools need. */
const TOOLS = 90;

/** By how much the keyboard and its toolbar hide the cursor. */
export const hiddenBelow = (at: {
  /** `top`: the section's place in the scrolled content; `cursor`: the cursor's place in the section. */
  top: number;
  cursor: number;
  scrolled: number;
  viewHeight: number;
  keyboardHeight: number;
}): number => {
  const cursorBottom = at.top + at.cursor + 50 - at.scrolled;
  return Math.max(0, cursorBottom + at.keyboardHeight + 160 - at.viewHeight - 40);
};

/** All editors of a report: remembers which one has the cursor, and scrolls to it. */
export function useEditor(places: EditorPlaces) {
  const editors = useRef(new Map<number, EditorHandle>());
  const cursor = useRef(0);
  // A new object each time: the same section may have another editor since, which the page hands to its cards.
  const [{section: currFocusSegment}, setFocus] = useState<{section?: number | undefined}>({});
  const focused = useRef<number>(undefined);
  const focus = (section: number | undefined) => {
    // The place in the section before says nothing about this one.
    if (section !== focused.current) cursor.current = 0;
    focused.current = section;
    setFocus({section});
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
        const hidden = hiddenBelow({
          top,
          cursor: cursor.current,
          scrolled: currScrollY.current,
          viewHeight,
          // Where nothing covers the view, the tools stand below it.
          keyboardHeight: keyboardHeight.current || -TOOLS,
        });
        if (hidden > 0) scroll.scrollTo({y: currScrollY.current + hidden, animated: true});
      },
      () => {},
    );
  }
  /** Scrolls to the cursor again after the page's layout has changed. */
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
