import {errorReport} from '@library/common/monitoring';
import {BackendFailure, tellFailure} from '@library/shared/http';
import {Toast} from 'vantel';
import type {DailyReportCardItem} from '../model/types';
import {usualTexts} from './insertCard';

const report = (error: unknown) =>
  error instanceof BackendFailure || errorReport(error, {position: 'ka_card_figures'});

/**
 * A card with what is known now. Nothing where that can't be had: then the card stays as it was. Of `figures`, those
 * that the answer leaves out go: they are of other days.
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

/** What a template's card becomes: nothing, with the reason, where its figures can't be had. */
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
