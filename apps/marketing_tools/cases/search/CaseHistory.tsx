import {HistoryPanel} from '@library/shared/search';
import {keepsFocus} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {caseSearches} from './searchHistory';

export type CaseHistoryProps = {
  /** As long as the field has the focus. */
  isOpen: boolean;
  searches: readonly string[];
  onChosen: (text: string) => void;
};

/** Earlier searches, over the cases. */
export function CaseHistory({isOpen, searches, onChosen}: CaseHistoryProps) {
  const looks = useTheme(historyLooks);
  if (!isOpen) return null;
  return (
    <View {...keepsFocus} style={looks.cover}>
      <HistoryPanel
        title="搜索历史"
        clearText="清空历史记录"
        emptyText="暂无搜索历史"
        items={searches}
        textOf={text => text}
        onChosen={onChosen}
        onClear={() => caseSearches.clear()}
      />
    </View>
  );
}

const historyLooks = (theme: Theme) =>
  StyleSheet.create({
    cover: {
      ...StyleSheet.absoluteFillObject,
      zIndex: 101,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
  });
