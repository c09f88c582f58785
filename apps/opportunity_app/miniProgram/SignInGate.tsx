import {useRequest} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {type ReactNode, useEffect} from 'react';
import {autoLogin, keepSignedIn, type LoginResult, LoginResultEnum} from './signIn';

/** Signs the user in before any page is shown. In the messenger there is no host to do that. */
export function SignInGate({children}: {children: ReactNode}) {
  const {data, isLoading, reload} = useRequest<LoginResult>({
    request: autoLogin,
    defaultData: LoginResultEnum.fail,
    trigger: [],
  });
  useEffect(keepSignedIn, []);
  return (
    <LoadState
      isLoading={isLoading}
      hasFailed={data !== LoginResultEnum.success}
      failedText="登录失败"
      retryText="重新登录"
      onRetry={() => void reload()}
    >
      {children}
    </LoadState>
  );
}
