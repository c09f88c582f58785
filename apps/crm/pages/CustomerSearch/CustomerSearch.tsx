import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {SearchHead} from '@library/shared/search';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {usePageEvents} from '../../events';
import {CustomerSearchList} from './CustomerSearchList';

/** Searches the user's customers by name or number. */
export function CustomerSearch() {
  usePageEvents();
  const {navigatePrev} = usePageNavigation<'crm'>();
  const [searched, setSearched] = useState({text: '', times: 0});
  const search = (text = '') => setSearched(({times}) => ({text, times: times + 1}));
  const back = () => navigatePrev();
  return (
    <Container useSafeFooter={false} safeHeaderStyle={styles.white}>
      <SearchHead
        autoFocus
        placeholder="输入客户名称/客户编号进行搜索"
        placeholderTextColor={colors.grey_9}
        inputStyle={styles.input}
        showCancelButton
        cancelText="取消"
        text={searched.text}
        revision={searched.times}
        onSearch={search}
        onCancel={back}
        onBack={back}
        headStyle={styles.white}
      />
      <CustomerSearchList
        searchText={searched.text}
        searches={searched.times}
        handleSearch={search}
        isActive
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  white: {backgroundColor: colors.white},
  input: {fontSize: 14, backgroundColor: colors.grey_1},
});
