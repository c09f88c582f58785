import type {DateInput} from '@library/shared/dates';
import {writeDate} from '@library/shared/dates';
import {calLastPeriodDate} from '../../text/periods';

/** The days whose figures a card shows, and as many days before, with which they are compared: "2024-05-15". */
export type CardPeriodParams = {
  readonly this_period_start_date: string;
  readonly this_period_end_date: string;
  readonly last_period_start_date: string;
  readonly last_period_end_date: string;
};

export function cardPeriod(start: DateInput, end: DateInput = start): CardPeriodParams {
  const [lastStart = '', lastEnd = ''] = calLastPeriodDate([start, end]);
  return {
    this_period_start_date: writeDate(start),
    this_period_end_date: writeDate(end),
    last_period_start_date: lastStart,
    last_period_end_date: lastEnd,
  };
}

/** Only the period of a card's data. */
export const periodOf = (card: CardPeriodParams): CardPeriodParams => ({
  this_period_start_date: card.this_period_start_date,
  this_period_end_date: card.this_period_end_date,
  last_period_start_date: card.last_period_start_date,
  last_period_end_date: card.last_period_end_date,
});
