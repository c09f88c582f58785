import {Container} from '@library/components';
import {ClueList} from '../../customers/clueList/ClueList';
import {RadarList} from './RadarList';

/** The halves of `CustomerTrends` as pages of their own. */
export const RadarListPage = () => (
  <Container useBackHeader headerProps={{title: '客户雷达'}}>
    <RadarList />
  </Container>
);
export const ClueListPage = () => (
  <Container useBackHeader headerProps={{title: '线索'}}>
    <ClueList />
  </Container>
);
