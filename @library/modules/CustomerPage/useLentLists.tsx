import {asyncLoadComponent, type ComponentMap, isLoaded, PageRouteEnum} from '@library/core/embedManager';
import {ComingPage} from '@library/core/navigation';
import {useHostSelector, useHostStore} from '@library/core/store';
import {type ReactNode, useCallback, useEffect, useState} from 'react';
import {Placeholder, Toast, useFailedLoad} from 'vantel';
import {customerPageActions, type CustomerPageState} from './store';
import type {CustomerTab} from './tabs';

/** The props of a lent list. */
export type CustomerListEmbedProps = {
  customerType: CustomerTab['customerType'];
  isActive: boolean;
  store: CustomerPageState;
  updateStore: (change: CustomerPageState) => void;
  /**
   * Only on the search page: the last keyword, the number of searches, the text in the search field, and a function
   * that searches.
   */
  searchText?: string;
  searches?: number;
  searchInputValue?: string;
  handleSearch?: (text?: string) => void;
};

declare global {
  interface LentProps {
    CustomerListPage: CustomerListEmbedProps;
  }
}

/** The loaded lists, which both pages use, so that they are there at once the next time. */
let known: ComponentMap | null = null;

/** The lists for some tabs, from the apps that lend them. A list that couldn't be loaded appears once the network is back. */
export function useLentLists(tabs: readonly CustomerTab[]) {
  const {dispatch} = useHostStore();
  const store = useHostSelector(state => (state as {CustomerPage: CustomerPageState}).CustomerPage);
  const [components, setComponents] = useState(known);

  const load = useCallback(() => {
    const apps = [...new Set(tabs.map(({appKey}) => appKey))];
    const add = (lent: ComponentMap) => (known = {...known, ...lent});
    return asyncLoadComponent(apps, PageRouteEnum.CustomerListPage).then(add).then(setComponents);
  }, [tabs]);
  useEffect(() => void load(), [load]);
  useFailedLoad(components !== null && !tabs.every(({appKey}) => isLoaded(appKey)), load);

  async function retry() {
    Toast.loading({duration: 200});
    await load();
    Toast.remove();
  }

  const renderList = (
    {componentCode, customerType}: CustomerTab,
    more: Omit<CustomerListEmbedProps, 'customerType' | 'store' | 'updateStore'>,
  ): ReactNode => {
    if (!components) return <ComingPage />;
    const List = components[componentCode];
    if (!List) {
      return (
        <Placeholder title="暂无内容" description="加载失败" buttonText="刷新" onPress={() => void retry()} />
      );
    }
    const shared: CustomerListEmbedProps = {
      customerType,
      store,
      updateStore: change => dispatch(customerPageActions.update(change)),
      ...more,
    };
    return <List {...shared} />;
  };
  return {isLoading: components === null, renderList};
}
