import {Container} from '@library/components';
import {ContractCard, type ContractRecord} from '@library/components/ContractCard';
import {useRouteParams} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {RefreshList, View} from 'vantel';
import {portalApi} from '../../api/portal';
import {listFooter} from '../../components/listFooter';
import {usePageEvents} from '../../events';

const Gap = () => <View style={styles.gap} />;

export function ContractList() {
  usePageEvents();
  const {customerId} = useRouteParams<'crm', 'ContractList'>();
  const {paging} = usePagedRows<ContractRecord>({
    trigger: [],
    request: async ({page, limit}) => ({
      items: await portalApi.getContractList({customerId, page, size: limit}),
    }),
    endsWith: 'shortPage',
  });
  return (
    <Container title="全部合同" useSafeFooter={false}>
      <RefreshList
        paging={paging}
        keyExtractor={({contId}) => String(contId)}
        renderItem={contract => <ContractCard data={contract} source="全部合同列表" />}
        renderItemSeparator={Gap}
        renderFooter={listFooter}
        contentStyle={styles.list}
      />
    </Container>
  );
}

const styles = StyleSheet.create({gap: {height: 8}, list: {paddingTop: 12}});
