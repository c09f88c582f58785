import {listOf} from '@library/shared/http';
import {dailyReportApi} from '../../api/dailyReports';
import type {SaleEmployee} from '../../api/user';
import {cardPeriod} from '../cards/period';
import {DailyReportCard} from '../cards/registry';
import type {DailyReportCardItem, DailyReportModule, TemplateCard, TemplateModule} from '../model/types';

export type TemplateRequest = {
  employee: SaleEmployee | undefined;
  reportDate: string;
  getDefaultDeptId: () => Promise<number | undefined>;
};

/** The sections of a new report, with that day's figures on their cards. Rejects when they can't be had. */
export async function loadTemplate({
  employee,
  reportDate,
  getDefaultDeptId,
}: TemplateRequest): Promise<readonly DailyReportModule[]> {
  const {employee_id, is_front_line} = employee ?? {};
  if (!employee_id) return [];
  const {data} = await dailyReportApi.getTemplate({employee_id});
  const deptId = is_front_line === false ? await getDefaultDeptId() : undefined;

  const expand = (card: TemplateCard, index: number, cards: readonly TemplateCard[]) =>
    DailyReportCard.cardMap
      .get(card.card_type)
      ?.fetchTemplateData?.(card, index, {cards, reportDate, date: cardPeriod(reportDate), deptId});

  const fill = async (module: TemplateModule): Promise<DailyReportModule> => {
    const {module_name, placeholder, category, is_required = false} = module;
    const made = await Promise.all(listOf<TemplateCard>(module.cards).map(expand));
    const cards = (made.flat(Infinity) as (DailyReportCardItem | null | undefined)[]).filter(card => !!card);
    return {module_name, placeholder, category, is_required, cards};
  };
  return Promise.all(listOf<TemplateModule>(data?.template).map(fill));
}
