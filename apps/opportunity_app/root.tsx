import {isMiniProgram} from '@library/common/config';
import appEventBus, {LOGIN_END_EVENT} from '@library/core/eventBus';
import {useEmitterState} from '@library/core/store';
import {userInstance} from '@library/common/session';
import {FormLook, type FormLookValue} from '@library/shared/ui';
import {type ReactNode, useEffect, useMemo} from 'react';
import {Provider} from 'vantel';
import {CommonContext, type CommonContextValue} from './context';
import {SignInGate} from './miniProgram/SignInGate';
import {loadStartUp, startUp} from './startUp';

const formLook: FormLookValue = {mark: 'atEnd', isStill: true};

/** The frame around all pages. It loads the data that they share when a user is signed in. */
export function OpportunityApp({children}: {children: ReactNode}) {
  const {phase, enumMap, recordTypes} = useEmitterState(startUp);

  useEffect(() => {
    if (userInstance.getToken() && userInstance.getInfo().employeeId) {
      void loadStartUp();
      return undefined;
    }
    const signedIn = appEventBus.addEventListener(LOGIN_END_EVENT, () => void loadStartUp());
    return () => signedIn.remove();
  }, []);

  const value = useMemo(
    (): CommonContextValue => ({
      enumMap,
      recordTypes,
      isLoading: phase === 'waiting' || phase === 'retrying',
      placeholder: {
        ...((phase === 'failed' || phase === 'retrying') && {placeholderTitle: '系统加载失败，请重新尝试'}),
        placeholderCallback: () => void loadStartUp(),
      },
    }),
    [phase, enumMap, recordTypes],
  );
  return (
    <CommonContext.Provider value={value}>
      <FormLook value={formLook}>{isMiniProgram ? <SignInGate>{children}</SignInGate> : children}</FormLook>
    </CommonContext.Provider>
  );
}

/** In the messenger the app has the messenger's blue theme. */
export const AppFrame = ({children}: {children: ReactNode}) =>
  isMiniProgram ? (
    <Provider theme="blue" usePortalProvider={false}>
      {children}
    </Provider>
  ) : (
    children
  );
