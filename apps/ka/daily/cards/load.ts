import {errorReport} from '@library/common/monitoring';
import {BackendFailure, tellFailure} from '@library/shared/http';
import {Toast} from 'vantel';
import type {DailyReportCardItem} from '../model/types';
import {usualTexts} from './insertCard';

const report = (error: unknown) =>
  error instanceof BackendFailure || errorReport(error, {position: 'ka_card_figures'});

/**
 * The card with its new data, or `undefined` where there is none: then the card stays as it was. The fields named by
 * `figures` belong to other days and go even if the answer leaves them out.
 */
export async function refreshed<Card extends object>(
  card: Card,
  figures: readonly string[],
  load: () => Promise<object | null | undefined>,
): Promise<Card | undefined> {
  try {
    const data = await load();
    return data
      ? {...card, ...Object.fromEntries(figures.map(name => [name, undefined])), ...data}
      : undefined;
  } catch (error) {
    report(error);
    return undefined;
  }
}

/**
 * The cards that a template's card becomes. If their figures can't be loaded, a toast tells why, and there are none.
 */
export async function expanded(
  load: () => Promise<readonly DailyReportCardItem[] | null | undefined>,
): Promise<readonly DailyReportCardItem[]> {
  try {
    const cards = await load();
    if (!cards) Toast.error(usualTexts.failed);
    return cards ?? [];
  } catch (error) {
    report(error);
    tellFailure(error);
    return [];
  }
}
