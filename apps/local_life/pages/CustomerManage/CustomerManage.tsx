import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {useRequest} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {StyleSheet} from 'react-native';
import {colors, Tabs} from 'vantel';
import {LoadingWrap} from '../../LocalLifeKit';
import {views} from '../../merchants/views';
import {knownSalesperson, salesperson} from '../../salesperson';
import {PoolList} from './PoolList';

const tabs = [
  {tabKey: 'IS', title: views.IS.pool, screen: <PoolList side="IS" />},
  {tabKey: 'OS', title: views.OS.pool, screen: <PoolList side="OS" />},
];

/** The pool of the salesperson, which is the outside or the inside staff's. */
export function CustomerManage() {
  const {user} = useEmitterState(salesperson);
  const {navigateNext} = usePageNavigation<'local_life'>();
  const {error, state} = useRequest({
    request: knownSalesperson,
    trigger: [],
    skip: !!user,
  });
  const sequence = user?.employee_sequence;
  const pool = () => {
    if (!user) {
      return (
        <LoadingWrap
          {...state}
          loadingText="正在加载..."
          hasFailed
          failedText={failureText(error, '加载失败')}
          retryText="重新加载"
        />
      );
    }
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
          {iconType: 'plus', text: '创建商机', handler: () => navigateNext({routeName: 'OpportunityCreate'})},
        ],
      }}
    >
      {pool()}
    </Container>
  );
}

const styles = StyleSheet.create({page: {backgroundColor: colors.white}});
