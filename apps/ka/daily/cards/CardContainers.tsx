import {lazyPage} from '@library/core/navigation';
import type {CardContainerProps} from './DailyReportCard';
import {DailyReportCard} from './registry';

/** The containers of all cards, for the page on which a report is written. After a failure one tap loads them again. */
export const CardContainers = lazyPage<CardContainerProps>(async () => {
  await import('./containers');
  return props =>
    [...DailyReportCard.cardMap.values()].map(
      ({cardKey, cardContainer: Container}) => Container && <Container key={cardKey} {...props} />,
    );
});
