import {Container} from '@library/components';
import {LoadState} from '@library/shared/ui';
import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {useCommonContext} from './CommonContext';
import type {SaleUserInfo} from './user';

type WithUserProps = {
  /** The header's title while the user is loading or missing. */
  title: string;
  children: (userInfo: SaleUserInfo) => ReactNode;
};

/** For a page that can't do without the user, who is loaded again if that failed when the app was opened. */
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
