import {Container} from '@library/components';
import {Placeholder} from 'vantel';

/** A search is opened by a page that says what is searched for; a link can't. */
export const NothingToSearch = () => (
  <Container title="搜索">
    <Placeholder />
  </Container>
);
