import {Container} from '@library/components';
import {Placeholder} from 'vantel';

/** Stands in the place of a search that was opened by a link: only a page can tell it what to search. */
export const NothingToSearch = () => (
  <Container title="搜索">
    <Placeholder />
  </Container>
);
