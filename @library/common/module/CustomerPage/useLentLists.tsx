import {asyncLoadComponent, type ComponentMap, PageRouteEnum} from '@library/core/embedManager';
import {useHostSelector, useHostStore} from '@library/core/store';
import {type ReactNode, useEffect, useState} from 'react';
import {Placeholder, Toast} from 'vantel';
import {customerPageActions, type CustomerPageState} from './store';
import type {CustomerTab} from './tabs';

/** What a lent list gets. */
export type CustomerListEmbedProps = {
  customerType: CustomerTab['customerType'];
  isActive: boolean;
  store: CustomerPageState;
  updateStore: (change: CustomerPageState) => void;
  /** On the search page: the last search, how many there were, what the bar holds now, and how to search. */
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

/** Both pages borrow from the same apps: what came once is there at once the next time. */
let known: ComponentMap | null = null;

async function load(tabs: readonly CustomerTab[]): Promise<ComponentMap> {
  const apps = [...new Set(tabs.map(({appKey}) => appKey))];
  known = await asyncLoadComponent(apps, PageRouteEnum.CustomerListPage);
  return known;
}

/** The lists of some tabs, from the apps that lend them; where one is missing, a way to try again. */
export function useLentLists(tabs: readonly CustomerTab[]) {
  const {dispatch} = useHostStore();
  const store = useHostSelector(state => (state as {CustomerPage: CustomerPageState}).CustomerPage);
  const [components, setComponents] = useState(known);

  useEffect(() => {
    let isHere = true;
    void load(tabs).then(lent => isHere && setComponents(lent));
    return () => {
      isHere = false;
    };
  }, [tabs]);

  async function retry() {
    Toast.loading({duration: 200});
    setComponents(await load(tabs));
    Toast.remove();
  }

  const renderList = (
    {componentCode, customerType}: CustomerTab,
    more: Omit<CustomerListEmbedProps, 'customerType' | 'store' | 'updateStore'>,
  ): ReactNode => {
    const List = components?.[componentCode];
    if (!List) return <Placeholder title="暂无内容" buttonText="刷新" onPress={() => void retry()} />;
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
