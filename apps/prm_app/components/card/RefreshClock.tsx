import {ClockFace} from '@library/shared/ui';
import {RefreshButton} from '../widgets/RefreshButton';

/** The time at which the figures were loaded, and a button that loads them again. */
export const RefreshClock = ({time, onRefresh}: {time: Date; onRefresh: () => void}) => (
  <>
    <ClockFace hasSquares time={time} />
    <RefreshButton style={{marginRight: 'auto'}} onPress={onRefresh} />
  </>
);
