import {Container} from '@library/components';
import {RadarList} from './RadarList';

/** The customer radar below its tab. */
export const CustomerTrends = () => (
  <Container>
    <RadarList />
  </Container>
);
