import {Container} from '@library/components';
import {TrendsTabs} from './TrendsTabs';

/** The customer radar below its tab. */
export const CustomerTrends = () => (
  <Container>
    <TrendsTabs />
  </Container>
);
