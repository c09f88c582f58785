import {useWorkToast} from '@library/shared/ui';
import {useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import type {View} from 'vantel';
import type {CardEventPayload} from '../cards/DailyReportCard';
import {DailyReportCard} from '../cards/registry';
import type {CardClick, EditorMessage} from '../editor/handle';
import {DAILY_REPORT_MESSAGE_TYPE} from '../editor/messages';
import {useEditor} from '../editor/useEditor';
import type {ProblemOption} from '../model/cardTypes';
import {reportWritingEvents} from './events';
import type {ReportCommand} from './ReportEditorToolbar';

const {CARD_CLICK, CARD_DEL, PARSE_HTML} = DAILY_REPORT_MESSAGE_TYPE;

type Options = Omit<CardEventPayload, 'blurAllEditor' | 'currActionModuleId' | 'extraData'> & {
  /** The version of the sections' content. Another one makes all editors new. */
  version: number;
  onChanged: () => void;
};

/** The editors of a report that is being written, and what goes on between them, their cards and the tools. */
export function useReportEditors({version, onChanged, ...report}: Options) {
  const scrollRef = useRef<ScrollView>(null);
  const frames = useRef<Record<number, View | null>>({});
  const scrollViewHeight = useRef<number>(undefined);
  const currScrollY = useRef(0);
  const keyboardHeight = useRef<number>(undefined);
  const editors = useEditor({
    scrollRef,
    segmentContainerRefCollection: frames,
    scrollViewHeight,
    currScrollY,
    keyboardHeight,
  });
  const currActionCardIdRef = useRef('');
  const isRequestingRef = useRef(false);
  const during = useWorkToast();
  const [typing, setTyping] = useState<{section: number; version: number}>();
  const [activeToolKeys, setActiveToolKeys] = useState<readonly string[]>([]);

  const payloadFor = (section: number): CardEventPayload => ({
    ...report,
    blurAllEditor: editors.blurAllEditor,
    currActionModuleId: section,
  });
  function openCard(section: number, {cardId, cardType, domId, parsedCardData}: CardClick) {
    currActionCardIdRef.current = cardId;
    DailyReportCard.cardMap
      .get(cardType)
      ?.emit('onCardClick', {...payloadFor(section), domId, parsedCardData});
  }

  const command: ReportCommand = (key, isCard) => {
    if (isCard) {
      currActionCardIdRef.current = '';
      DailyReportCard.cardMap.get(key)?.emit('onToolBarClick', payloadFor(editors.currFocusSegment ?? 0));
    } else {
      reportWritingEvents.collectEditorCommand(key);
      editors.focusEditor?.sendAction(key, 'result');
    }
  };

  return {
    ...editors,
    command,
    activeToolKeys,
    isTyping: typing?.version === version,
    /** Props of the scroll view, which keeps the cursor in sight. */
    scroll: {
      ref: scrollRef,
      scrollEventThrottle: 16,
      onLayout(event: {nativeEvent: {layout: {height: number}}}) {
        scrollViewHeight.current = event.nativeEvent.layout.height;
        // The keyboard may have made the page lower.
        if (typing) editors.reScroll.current();
      },
      onScroll: (event: {nativeEvent: {contentOffset: {y: number}}}) =>
        void (currScrollY.current = event.nativeEvent.contentOffset.y),
    },
    frameOf: (section: number) => (frame: View | null) => void (frames.current[section] = frame),
    makeRoom(height: number) {
      keyboardHeight.current = height;
      editors.reScroll.current();
    },
    onTyping(section: number, isTyping: boolean) {
      // The next editor may have the cursor before the last one tells that it has lost it.
      if (isTyping) setTyping({section, version});
      else setTyping(now => (now?.section === section ? undefined : now));
    },
    onFormats: (keys: readonly string[]) =>
      setActiveToolKeys(now =>
        new Set([...now, ...keys]).size === now.length && keys.length === now.length ? now : keys,
      ),
    onMessage(section: number, {type, data}: EditorMessage) {
      if (type === CARD_CLICK) openCard(section, data);
      if (type === PARSE_HTML) {
        report.moduleContentRef.current[section] = {data: data.data ?? []};
        onChanged();
      }
      if (type === CARD_DEL) {
        editors.blurAllEditor();
        if (data.cardType) reportWritingEvents.collectCardDel(data.cardType);
      }
    },
    addProblem(section: number, option: ProblemOption) {
      editors.setCurrFocusSegment(section);
      // The section shows its editor first.
      setTimeout(() =>
        DailyReportCard.emitEvent('onProblemCardClick', {
          currActionEditor: editors.getEditor(section),
          cardType: option.key,
          extraData: option,
        }),
      );
    },
    isRequestingRef,
    /** The part of the cards' props that the editors provide. */
    cardPlace: {
      currActionEditor: editors.focusEditor,
      currActionCardIdRef,
      isRequestingRef,
      during,
      resetEditor: () => void (currActionCardIdRef.current = ''),
    },
  };
}

export type ReportEditors = ReturnType<typeof useReportEditors>;
