import {ClockFace} from '@library/shared/ui';
import {RefreshButton} from '../widgets/RefreshButton';

/** Of when the figures are. It stands still until they are loaded anew. */
export const RefreshClock = ({time, onRefresh}: {time: Date; onRefresh: () => void}) => (
  <>
    <ClockFace hasSquares time={time} />
    <RefreshButton style={{marginRight: 'auto'}} onPress={onRefresh} />
  </>
);
