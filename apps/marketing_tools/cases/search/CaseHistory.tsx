import {HistoryPanel} from '@library/shared/search';
import {keepsFocus} from '@library/shared/ui';
import {useRef} from 'react';
import {Pressable, StyleSheet, type View} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {useCover} from 'vantel/inner';
import {caseSearches} from './searchHistory';

export type CaseHistoryProps = {
  /** True as long as the search field has the focus. */
  isOpen: boolean;
  searches: readonly string[];
  onChosen: (text: string) => void;
  onClose: () => void;
};

/** Earlier searches, above the cases. A press beside them or the back key closes them. */
export function CaseHistory({isOpen, searches, onChosen, onClose}: CaseHistoryProps) {
  const looks = useTheme(historyLooks);
  const cover = useRef<View>(null);
  useCover(isOpen, cover, onClose);
  if (!isOpen) return null;
  return (
    <Pressable {...keepsFocus} ref={cover} focusable={false} style={looks.cover} onPress={onClose}>
      <HistoryPanel
        title="搜索历史"
        clearText="清空历史记录"
        emptyText="暂无搜索历史"
        gap={14}
        chipStyle={looks.chip}
        items={searches}
        textOf={text => text}
        onChosen={onChosen}
        onClear={() => caseSearches.clear()}
      />
    </Pressable>
  );
}

const historyLooks = (theme: Theme) =>
  StyleSheet.create({
    chip: {height: 34, paddingHorizontal: 16, marginBottom: 12},
    cover: {
      ...StyleSheet.absoluteFillObject,
      cursor: 'auto',
      zIndex: 101,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
  });
