import {type DateInput, timeLabel, toDate, writeDate} from '@library/shared/dates';
import {listOf} from '@library/shared/http';
import {DAILY_REPORT_SEGMENT, SECTION} from '../../text/reportSections';
import {removeZeroWidthStr} from '../../text/values';
import type {CardRenderOptions} from '../cards/DailyReportCard';
import {cardPeriod} from '../cards/period';
import {DailyReportCard} from '../cards/registry';
import {
  DAILY_REPORT_CARD_LIST,
  DAILY_REPORT_CARD_TYPE,
  DAILY_REPORT_PROBLEM_CARD_LIST,
  TEXT_CARD_LIST,
} from './cardTypes';
import type {DailyReportCardItem, DailyReportModule, EditorSegment, LineText, SectionContents} from './types';

export {SECTION as MODULE_TYPE};
export const SPECIAL_MODULE_CATEGORY = {PROBLEM: 1} as const;
/** The values under which the phone stores the user's choice. */
export const REMIND_LEADER = {REMIND: '1', SILENT: '0'} as const;

const withCategory = (module: DailyReportModule): DailyReportModule => ({
  ...module,
  cards: listOf(module.cards),
  ...(!module.category &&
    module.module_type === SECTION.PROBLEM && {category: SPECIAL_MODULE_CATEGORY.PROBLEM}),
});

/** A report's sections, however old it is; `undefined` where the back end has none. */
export const readModules = (modules: unknown): readonly DailyReportModule[] | undefined =>
  Array.isArray(modules) ? modules.map(withCategory) : undefined;

const usualNames = new Map<unknown, string>(DAILY_REPORT_SEGMENT().map(({key, label}) => [key, label]));

/** Drafts name their sections by their type. */
export const readDraftModules = (modules: unknown) =>
  readModules(modules)?.map(module => ({
    ...module,
    module_name: module.module_name || (usualNames.get(module.module_type) ?? ''),
  }));

/** What the editors hold at first. Each content gets a new object, so that nothing of the former one is saved. */
export const contentsOf = (modules: readonly DailyReportModule[]): SectionContents =>
  Object.fromEntries(modules.map(({cards}, section) => [section, {data: cards}]));

function segmentOf({card_type, data}: DailyReportCardItem, options: CardRenderOptions): EditorSegment {
  const {content, ...cardData} = data ?? {};
  const {render, placeholder = ''} = DailyReportCard.cardMap.get(card_type) ?? {};
  return {
    card_type,
    data: {
      html: render?.(cardData, options).toString(),
      content,
      isProblem: DAILY_REPORT_PROBLEM_CARD_LIST.includes(card_type),
      cardData,
      placeholder,
    },
  };
}

/** A section's content in the form that its editor takes. */
export const convertSegmentRenderContent = (
  cards: readonly DailyReportCardItem[],
  options: CardRenderOptions,
): readonly EditorSegment[] =>
  cards.map(card => (DAILY_REPORT_CARD_LIST.includes(card.card_type) ? segmentOf(card, options) : card));

/** A saved warning also names the figures that it belongs to. */
function savedCard(card: DailyReportCardItem): DailyReportCardItem {
  if (card.card_type !== DAILY_REPORT_CARD_TYPE.ABNORMAL_WARNING) return card;
  const {businessKey, businessType} = card.data;
  return {...card, relatedSystemInfo: {businessKey, businessType}};
}

/** The sections to save: what the editors hold, under the names of the page's sections. */
export const convertDailyReportContent = (
  {current: contents}: {readonly current: SectionContents},
  sections: readonly DailyReportModule[],
): readonly DailyReportModule[] =>
  Object.entries(contents)
    .toSorted(([one], [other]) => Number(one) - Number(other))
    .map(([at, content]) => {
      const {module_name, placeholder, category, is_required} = sections[Number(at)] ?? {};
      return {
        module_name: module_name ?? '',
        placeholder,
        category,
        is_required: is_required ?? false,
        cards: (content?.data ?? []).map(savedCard),
      };
    });

const hasWords = ({data}: DailyReportCardItem) =>
  listOf<LineText>(data?.['content']).some(({text}) => removeZeroWidthStr(text ?? '').trim() !== '');

/** Whether a section is filled: a card is enough, or a line that isn't empty. */
export const validSummaryRequired = (cards: readonly DailyReportCardItem[] | null | undefined): boolean =>
  listOf<DailyReportCardItem>(cards).some(card => !TEXT_CARD_LIST.includes(card.card_type) || hasWords(card));

const MOMENT = 'M月D日 HH:mm';

/** The time at which a draft was saved. The whole date is given for former years, also on the first of January. */
export function formatDailyReportCacheTime(time: DateInput): string {
  const isThisYear = toDate(time).getFullYear() >= new Date().getFullYear();
  return isThisYear ? timeLabel(time, {thisYear: MOMENT}) : writeDate(time, `YYYY年${MOMENT}`);
}

/** Loads a card's figures of that day, if it has any. */
export async function genUpdateFetch(
  date: DateInput,
  {card_type, data}: DailyReportCardItem,
): Promise<Record<string, any> | undefined> {
  const {fetchData} = DailyReportCard.cardMap.get(card_type) ?? {};
  return fetchData ? fetchData({...data, ...cardPeriod(date)}) : {...data};
}

async function updatedCard(date: DateInput, card: DailyReportCardItem): Promise<DailyReportCardItem> {
  const fresh = await genUpdateFetch(date, card).catch(() => undefined);
  return fresh ? {...card, data: {...card.data, ...fresh}} : card;
}

/** The sections with the figures of that day on all cards. A card whose figures can't be loaded keeps its own. */
export const handleBatchUpdateCardData = (
  date: DateInput,
  modules: readonly DailyReportModule[],
): Promise<readonly DailyReportModule[]> =>
  Promise.all(
    modules.map(withCategory).map(async module => ({
      ...module,
      cards: await Promise.all(module.cards.map(card => updatedCard(date, card))),
    })),
  );
