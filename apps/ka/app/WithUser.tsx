import {Container} from '@library/components';
import {LoadState} from '@library/shared/ui';
import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {useCommonContext} from './CommonContext';
import type {SaleUserInfo} from './user';

type WithUserProps = {
  /** Of the page's header, as long as there is nothing else to show. */
  title: string;
  children: (userInfo: SaleUserInfo) => ReactNode;
};

/** For a page that can't do without the user. If he couldn't be loaded when the app was opened, it tries again. */
export function WithUser({title, children}: WithUserProps) {
  const {userInfo, userPhase, reloadUser} = useCommonContext();
  const tryAgain = useEffectEvent(() => {
    if (userPhase === 'failed') reloadUser();
  });
  useEffect(() => tryAgain(), []);
  if (userInfo?.auth_employee.employee_id) return children(userInfo);
  return (
    <Container title={title}>
      <LoadState
        isLoading={userPhase === 'loading'}
        hasFailed={userPhase !== 'loading'}
        failedText="获取数据失败"
        retryText="刷新"
        onRetry={reloadUser}
      />
    </Container>
  );
}
