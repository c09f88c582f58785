import {collectAllContract, ContractCard, type ContractRecord} from '@library/components/ContractCard';
import {usePageNavigation} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {Fragment} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Card, colors, Divider, fonts, Text, Toast} from 'vantel';
import type {CustomerId} from '../../api/customers';
import {portalApi} from '../../api/portal';
import {CardState} from '../../components/CardState';
import {cardLooks} from '../../components/looks';

const SOURCE = '客户详情-合同tab';
const SHOWN = 8;
const none: readonly ContractRecord[] = [];

/** The customer's first contracts, with a button for all of them. */
export function ContractsCard({customerId, title}: {customerId: CustomerId; title: string}) {
  const {navigateNext} = usePageNavigation<'crm'>();
  const {data, state} = useRequest({
    request: () => portalApi.getContractList({customerId, page: 1, size: 10}),
    defaultData: none,
    trigger: [customerId],
    onError: () => void Toast.error('获取合同信息失败'),
  });
  const openAll = () => {
    void collectAllContract(SOURCE);
    navigateNext({routeName: 'ContractList', params: {customerId}});
  };
  return (
    <Card style={[cardLooks.card, styles.card]}>
      <Text style={[cardLooks.title, styles.title]}>{title}</Text>
      <CardState {...state} isEmpty={data.length === 0}>
        {data.slice(0, SHOWN).map((contract, at) => (
          <Fragment key={contract.contId}>
            {at > 0 && <Divider />}
            <ContractCard source={SOURCE} data={contract} style={styles.contract} />
          </Fragment>
        ))}
        {data.length > SHOWN && (
          <Pressable accessibilityRole="button" style={styles.all} onPress={openAll}>
            <Text style={styles.allText}>查看全部合同</Text>
          </Pressable>
        )}
      </CardState>
    </Card>
  );
}

const styles = StyleSheet.create({
  // The card has no padding, so that the lines between the contracts reach its edges.
  card: {paddingHorizontal: 0},
  title: {marginBottom: 10, paddingHorizontal: 12},
  contract: {paddingHorizontal: 12},
  all: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 38,
    marginTop: 4,
    marginHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.grey_6,
    borderRadius: 4,
  },
  allText: {...fonts.h5, color: colors.grey_10},
});
