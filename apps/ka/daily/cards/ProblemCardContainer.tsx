import {DAILY_REPORT_CARD_TYPE} from '../model/cardTypes';
import {DailyReportCard} from './DailyReportCard';
import {useCardEvents} from './useCardEvents';

const {PROBLEM} = DAILY_REPORT_CARD_TYPE;

/** Draws nothing: the buttons below the problem section add the cards. */
export function ProblemCardContainer() {
  useCardEvents(PROBLEM, {
    onProblemCardClick({currActionEditor, cardType, extraData}) {
      const {placeholder, render} = DailyReportCard.cardMap.get(PROBLEM) ?? {};
      if (!render) return;
      const html = render(extraData, {planningEnums: {}});
      currActionEditor?.sendAction('problem', 'result', html, {placeholder, cardType});
    },
  });
  return null;
}
