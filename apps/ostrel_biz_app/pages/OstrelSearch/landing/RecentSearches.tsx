import {HistoryPanel} from '@library/shared/search';
import {StyleSheet} from 'react-native';
import type {SearchHistoryItem} from '../searchApi';

type RecentSearchesProps = {
  searches: readonly SearchHistoryItem[];
  onItemPress: (searchKey: string) => void;
  onForget: (search: SearchHistoryItem) => Promise<void>;
  onForgetAll: () => Promise<void>;
};

export const RecentSearches = ({searches, onItemPress, onForget, onForgetAll}: RecentSearchesProps) => (
  <HistoryPanel
    items={searches}
    textOf={({searchKey}) => searchKey}
    keyOf={({id}) => id}
    lines={2}
    titleStyle={styles.title}
    onChosen={({searchKey}) => onItemPress(searchKey)}
    onRemove={onForget}
    onClear={onForgetAll}
  />
);

const styles = StyleSheet.create({title: {fontSize: 16}});
