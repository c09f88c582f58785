import {Search, type SearchProps} from '@norrvik-tesk/vantel';

/** The search field above a table. */
export const NameSearch = (props: Pick<SearchProps, 'placeholder' | 'value' | 'onChange'>) => (
  <Search showSearchIcon containerStyle={{height: 42}} {...props} />
);
