import {type History, HistoryPanel, type HistoryPanelProps, useHistory} from '@library/shared/search';
import {ScrollView, StyleSheet} from 'react-native';
import {colors} from 'vantel';

export type SearchHistoryListProps = Pick<HistoryPanelProps<string>, 'title' | 'lines'> & {
  searchHistory: History<string>;
  onSearchHistoryItemPress: (keyword: string) => void;
};

const asItIs = (text: string) => text;

/** The earlier searches: a press on a keyword searches for it again. */
export function SearchHistoryList({
  searchHistory,
  onSearchHistoryItemPress,
  ...panel
}: SearchHistoryListProps) {
  const keywords = useHistory(searchHistory);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <HistoryPanel
        {...panel}
        items={keywords}
        textOf={asItIs}
        emptyText="暂无搜索历史"
        binIcon={{name: 'trash', size: 'md', color: colors.grey_9}}
        chipStyle={styles.chip}
        removeIcon={{name: 'close-filled', size: 14, color: colors.grey_7}}
        onChosen={onSearchHistoryItemPress}
        onRemove={searchHistory.remove}
        onClear={searchHistory.clear}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {paddingHorizontal: 12, paddingBottom: 12},
  // Room for a keyword of 144, and its cross.
  chip: {maxWidth: 184},
});
