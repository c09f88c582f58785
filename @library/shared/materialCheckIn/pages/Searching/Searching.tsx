import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {Searching} from '@library/shared/search/TwoStep';
import {useState} from 'react';
import {NothingToSearch} from '../../blocks/NothingToSearch';

export function SearchingPage() {
  const params = useRouteParams<'material_app', 'Searching'>();
  const {navigateNext, navigatePrev} = usePageNavigation<'material_app'>();
  const [refill, setRefill] = useState({text: '', times: 0});
  if (typeof params.onSearchingFetch !== 'function') return <NothingToSearch />;
  return (
    <Searching
      // Rebuilds the search for each keyword that comes back from the results, also for the same one.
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
