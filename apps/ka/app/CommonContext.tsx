import {useEmitterState} from '@library/core/store';
import {createContext, type ReactNode, useContext, useEffect, useMemo} from 'react';
import {useFailedLoad} from 'vantel';
import {loadDictionaries, loadUser, type StartUp, startUp} from './startUp';
import type {AuthCodeItem} from './user';

export type CommonContextValue = StartUp & {
  readonly authCodesMap: Readonly<Record<string, AuthCodeItem>>;
  /** The label of a field's choice, such as an opportunity's stage; `undefined` if the field has no such choice. */
  getEnumLabel(field: string, key: unknown): string | undefined;
  /** Loads the user again, for a page that needs the user's data. */
  reloadUser(): void;
};

/** Lent components stand outside of the app's root and get these default values. */
export const CommonContext = createContext<CommonContextValue>({
  userPhase: 'loading',
  authCodesMap: {},
  enumMap: {},
  getEnumLabel: () => '',
  reloadUser: () => {},
});

export const useCommonContext = () => useContext(CommonContext);

export function CommonContextWrapper({children}: {children: ReactNode}) {
  const known = useEmitterState(startUp);
  useEffect(() => {
    void loadUser();
    void loadDictionaries();
  }, []);
  // Buttons that need a right would be missing until the app is opened again.
  useFailedLoad(known.userPhase !== 'loading' && !known.authCodes, () => void loadUser());
  const value = useMemo(
    (): CommonContextValue => ({
      ...known,
      authCodesMap: Object.fromEntries((known.authCodes ?? []).map(item => [item.code, item])),
      getEnumLabel(field, key) {
        if (!Object.hasOwn(known.enumMap, field)) return '';
        return known.enumMap[field]?.find(item => item.key === String(key))?.label;
      },
      reloadUser: () => void loadUser(),
    }),
    [known],
  );
  return <CommonContext.Provider value={value}>{children}</CommonContext.Provider>;
}
