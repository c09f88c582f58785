import {useRequest} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Animated, Easing, ScrollView, StyleSheet} from 'react-native';
import {Placeholder} from 'vantel';
import {moveTo} from 'vantel/inner';
import {
  type FrequentCompanyItem,
  type RecentCustomerItem,
  searchApi,
  type SearchHistoryItem,
} from '../searchApi';
import {SearchLoading} from '../SearchLoading';
import {collectHistoryItemClear, collectHistoryItemDelete, collectHistoryResult} from '../tracking';
import {FrequentCompanies} from './FrequentCompanies';
import {RecentCustomers} from './RecentCustomers';
import {RecentSearches} from './RecentSearches';

const MOST_SEARCHES = 10;
const fading = {duration: 500, easing: Easing.bezier(0.25, 0.1, 0.25, 1)};

type Landing = {
  searches: readonly SearchHistoryItem[];
  companies: readonly FrequentCompanyItem[];
  customers: readonly RecentCustomerItem[];
};

async function loadSearches() {
  const searches = (await searchApi.searches()).slice(0, MOST_SEARCHES);
  void collectHistoryResult(searches);
  return searches;
}

/** Parts that can't be loaded are left out, as a search doesn't need them. It fails only if nothing is left. */
async function loadLanding(): Promise<Landing> {
  let failure: unknown;
  const orNothing = <Item,>(answer: Promise<readonly Item[]>) =>
    answer.catch((error: unknown): readonly Item[] => {
      failure = error;
      return [];
    });
  const [searches, companies, customers] = await Promise.all([
    orNothing(loadSearches()),
    orNothing(searchApi.companies()),
    orNothing(searchApi.customers()),
  ]);
  if (failure && isEmpty({searches, customers})) throw failure;
  return {searches, companies, customers};
}

const isEmpty = ({searches, customers}: Pick<Landing, 'searches' | 'customers'>) =>
  searches.length === 0 && customers.length === 0;

/** Shown before a search: earlier searches, and companies that were opened often. */
export function SearchLandingView({onItemPress}: {onItemPress: (searchKey: string) => void}) {
  const [landing, setLanding] = useState<Landing>();
  const [opacity] = useState(() => new Animated.Value(0));
  const {state} = useRequest({
    request: async signal => {
      const loaded = await loadLanding();
      if (signal.aborted) return;
      setLanding(loaded);
      void moveTo(opacity, 1, fading);
    },
    trigger: [],
  });

  const keepSearches = (isKept: (search: SearchHistoryItem) => boolean) =>
    setLanding(now => now && {...now, searches: now.searches.filter(isKept)});
  const forget = async ({id, searchKey}: SearchHistoryItem) => {
    await searchApi.forget(id);
    keepSearches(search => search.id !== id);
    void collectHistoryItemDelete(searchKey);
  };
  const forgetAll = async () => {
    await searchApi.forgetAll();
    keepSearches(() => false);
    void collectHistoryItemClear();
  };

  if (state.hasFailed) return <LoadState {...state} />;
  if (!landing) return <SearchLoading />;
  const {searches, companies, customers} = landing;
  if (isEmpty(landing)) return <Placeholder />;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      <Animated.View style={[styles.content, {opacity}]}>
        {searches.length > 0 && (
          <RecentSearches
            searches={searches}
            onItemPress={onItemPress}
            onForget={forget}
            onForgetAll={forgetAll}
          />
        )}
        {companies.length > 0 && <FrequentCompanies companies={companies} />}
        {customers.length > 0 && <RecentCustomers customers={customers} />}
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({content: {paddingHorizontal: 16, paddingBottom: 24}});
