import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {Searched, Searching} from '@library/shared/search/TwoStep';
import {useState} from 'react';
import {Placeholder} from 'vantel';

/** A search is opened by a page that says what is searched for; a link can't. */
const NothingToSearch = () => (
  <Container title="搜索">
    <Placeholder />
  </Container>
);

export function SearchingPage() {
  const params = useRouteParams<'material_app', 'Searching'>();
  const {navigateNext, navigatePrev} = usePageNavigation<'material_app'>();
  const [refill, setRefill] = useState({text: '', times: 0});
  if (typeof params.onSearchingFetch !== 'function') return <NothingToSearch />;
  return (
    <Searching
      // Begins anew with what comes back, also when it is the same word.
      key={refill.times}
      params={params}
      refillValue={refill.text}
      onBack={() => navigatePrev(-1)}
      onSearched={searched => {
        const onRefill = (text: string) => setRefill({text, times: refill.times + 1});
        navigateNext({routeName: 'Searched', params: {...searched, onRefill}});
      }}
    />
  );
}

export function SearchedPage() {
  const {onRefill, ...params} = useRouteParams<'material_app', 'Searched'>();
  const {navigatePrev} = usePageNavigation<'material_app'>();
  if (typeof params.onSearchedFetch !== 'function') return <NothingToSearch />;
  return (
    <Searched
      params={params}
      onBack={() => navigatePrev(-1)}
      onRefill={keyword => {
        onRefill(keyword);
        navigatePrev(-1);
      }}
    />
  );
}
