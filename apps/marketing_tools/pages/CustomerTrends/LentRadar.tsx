import {ToolkitApp} from '../../ToolkitApp';
import {TrendsTabs} from './TrendsTabs';

/** The customer radar on the host's page of messages. */
export const LentRadar = () => (
  <ToolkitApp>
    <TrendsTabs />
  </ToolkitApp>
);
