import {ToolkitApp} from '../../ToolkitApp';
import {RadarList} from './RadarList';

/** The same on the host's page of messages. */
export const LentRadar = () => (
  <ToolkitApp>
    <RadarList />
  </ToolkitApp>
);
