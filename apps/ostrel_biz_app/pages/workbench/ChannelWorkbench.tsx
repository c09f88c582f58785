import {Container} from '@library/components';
import {usePagedRows} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {colors, RefreshList, View} from 'vantel';
import {fetchGroups, type WorkbenchGroup} from './workbenchApi';
import {WorkbenchGroupCard} from './WorkbenchGroupCard';

const request = async () => ({data: await fetchGroups(), hasMore: false});

/** The cards have margins. */
const CardsKeepApart = () => null;

/** What channel staff work with: their data boards, and the forms that they send in or approve. */
export function ChannelWorkbench() {
  const {paging} = usePagedRows<WorkbenchGroup>({request, trigger: []});
  return (
    <Container
      title="工作台"
      useHeader
      useSafeFooter={false}
      routeName="ChannelWorkBoard"
      style={styles.page}
    >
      <RefreshList
        paging={paging}
        keyExtractor={({groupId}) => String(groupId)}
        renderItem={group => <WorkbenchGroupCard group={group} />}
        renderItemSeparator={CardsKeepApart}
        renderFooter={() => <View style={styles.end} />}
      />
    </Container>
  );
}

const styles = StyleSheet.create({page: {backgroundColor: colors.background}, end: {height: 12}});
