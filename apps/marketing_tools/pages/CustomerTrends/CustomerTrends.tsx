import {TabPage} from '@library/components';
import {TrendsTabs} from './TrendsTabs';

/** The customer radar. */
export const CustomerTrends = () => (
  <TabPage name="marketing_tools&CustomerTrends" title="客户雷达">
    <TrendsTabs />
  </TabPage>
);
