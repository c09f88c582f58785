import {Search, type SearchProps} from '@norrvik-tesk/vantel';

/** The field for names above a table. */
export const NameSearch = (props: Pick<SearchProps, 'placeholder' | 'value' | 'onChange'>) => (
  <Search showSearchIcon containerStyle={{height: 42}} {...props} />
);
