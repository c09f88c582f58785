import {latest} from '@library/core/latest';
import {useState} from 'react';
import type {CardContainerProps} from './DailyReportCard';

/**
 * The picker of a card's container. `start` is what it begins with, and `opening` another number each time: as a key it
 * lets the picker begin anew.
 */
export function useCardPicker<Start>({resetEditor}: Pick<CardContainerProps, 'resetEditor'>) {
  const [picker, setPicker] = useState<{visible: boolean; opening: number; start?: Start}>({
    visible: false,
    opening: 0,
  });
  const [openings] = useState(latest);
  const close = () => {
    openings.cancel();
    setPicker(old => ({...old, visible: false}));
  };
  return {
    ...picker,
    /** `start` may have to be loaded; of several taps the newest counts. */
    async open(start: Start | Promise<Start>) {
      const isLatest = openings.start();
      const known = await start;
      if (isLatest()) setPicker(({opening}) => ({visible: true, opening: opening + 1, start: known}));
    },
    close,
    cancel() {
      close();
      resetEditor();
    },
  };
}
