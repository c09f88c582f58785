import {Container} from '@library/components';
import {RadarList} from '../../tracks/feed/RadarList';

/** The first half of `CustomerTrends` as a page of its own. */
export const RadarListPage = () => (
  <Container useBackHeader headerProps={{title: '客户雷达'}}>
    <RadarList />
  </Container>
);
