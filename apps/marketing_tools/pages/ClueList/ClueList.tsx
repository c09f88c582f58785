import {Container} from '@library/components';
import {ClueList} from '../../customers/clueList/ClueList';

/** The second half of `CustomerTrends` as a page of its own. */
export const ClueListPage = () => (
  <Container useBackHeader headerProps={{title: '线索'}}>
    <ClueList />
  </Container>
);
