import type {CardContainerProps} from '../cards/DailyReportCard';
import {DailyReportCard} from '../cards/registry';

/** Pickers and drawers of all cards, which wait beside the editors. */
export const CardContainers = (props: CardContainerProps) =>
  [...DailyReportCard.cardMap.values()].map(
    ({cardKey, cardContainer: Container}) => Container && <Container key={cardKey} {...props} />,
  );
