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
