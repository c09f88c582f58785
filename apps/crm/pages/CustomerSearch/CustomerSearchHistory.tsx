import {HistoryPanel, useHistory} from '@library/shared/search';
import {ScrollView, StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {searchHistory} from './searchHistory';

const asItIs = (text: string) => text;

export const CustomerSearchHistory = ({onSearch}: {onSearch: (keyword: string) => void}) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={styles.page}>
    <HistoryPanel
      items={useHistory(searchHistory)}
      textOf={asItIs}
      binIcon={{name: 'trash', size: 18, color: colors.grey_8}}
      removeIcon={{name: 'close-filled', size: 13, color: colors.grey_6}}
      onChosen={onSearch}
      onRemove={searchHistory.remove}
      onClear={searchHistory.clear}
    />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: {flex: 1, paddingHorizontal: 16, backgroundColor: colors.white},
});
