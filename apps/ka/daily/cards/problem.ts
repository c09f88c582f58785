import {lazyPage} from '@library/core/navigation';
import type {ProblemOption} from '../model/cardTypes';
import {cardHtml} from './cardHtml';
import type {DailyReportCardDefinition} from './DailyReportCard';

const placeholder = '请填写遇到的问题和需要得到的支持';

export const renderProblemCardHtml = (
  {label}: Partial<Pick<ProblemOption, 'label'>>,
  {isDisable = false} = {},
) => cardHtml({title: label ?? ''}, isDisable);

export const problemCard: DailyReportCardDefinition = {
  placeholder,
  cardContainer: lazyPage(async () => (await import('./containers')).ProblemCardContainer),
  render: renderProblemCardHtml,
};

/** The title is that of today's option, whatever was saved. */
export const optionCard = (option: ProblemOption): DailyReportCardDefinition => ({
  placeholder,
  render: (_cardData, options) => renderProblemCardHtml(option, options),
});
