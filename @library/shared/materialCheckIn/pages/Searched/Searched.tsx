import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {Searched} from '@library/shared/search/TwoStep';
import {NothingToSearch} from '../../blocks/NothingToSearch';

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
