import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {Loading} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, Tabs} from 'vantel';
import {PoolList} from '../merchants/PoolList';
import {salesperson} from '../salesperson';

const tabs = [
  {tabKey: 'IS', title: 'IS私有库', screen: <PoolList side="IS" />},
  {tabKey: 'OS', title: 'OS私有库', screen: <PoolList side="OS" />},
];

/** A salesperson's merchants: those that he meets, or those that he calls. */
export function CustomerManage() {
  const {user} = useEmitterState(salesperson);
  const {navigateNext} = usePageNavigation<'local_life'>();
  const sequence = user?.employee_sequence;
  const pool = () => {
    if (!user) return <Loading text="正在加载..." style={styles.loading} />;
    if (sequence === 'OS' || sequence === 'IS') return <PoolList side={sequence} />;
    return <Tabs lazy data={tabs} />;
  };
  return (
    <Container
      title="客户管理"
      style={styles.page}
      useSafeFooter={false}
      headerProps={{
        title: '客户管理',
        rightNode: [
          {iconType: 'search', handler: () => navigateNext({routeName: 'CustomerSearch'})},
          {iconType: 'plus', handler: () => navigateNext({routeName: 'OpportunityCreate'})},
        ],
      }}
    >
      {pool()}
    </Container>
  );
}

const styles = StyleSheet.create({page: {backgroundColor: colors.white}, loading: {flex: 1}});
