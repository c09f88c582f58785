import {call, listOf} from '@library/shared/http';
import type {SaleEmployee} from '../../app/user';
import {dailyReportApi} from '../api';
import {cardPeriod} from '../cards/period';
import {DailyReportCard} from '../cards/registry';
import type {DailyReportCardItem, DailyReportModule, TemplateCard, TemplateModule} from '../model/types';

export type TemplateRequest = {
  employee: SaleEmployee | undefined;
  reportDate: string;
  getDefaultDeptId: () => Promise<number | undefined>;
};

const emptySection = ({
  module_name,
  placeholder,
  category,
  is_required = false,
}: TemplateModule): DailyReportModule => ({module_name, placeholder, category, is_required, cards: []});

/**
 * The sections of a new report, with that day's figures on their cards. Rejects if the figures can't be loaded.
 * `onSections` gets the sections without cards while these are loading.
 */
export async function loadTemplate(
  {employee, reportDate, getDefaultDeptId}: TemplateRequest,
  onSections?: (sections: readonly DailyReportModule[]) => void,
): Promise<readonly DailyReportModule[]> {
  const {employee_id} = employee ?? {};
  if (!employee_id) return [];
  const data = await call(dailyReportApi.getTemplate, {employee_id});
  const template = listOf<TemplateModule>(data?.template);
  onSections?.(template.map(emptySection));
  // Only leaders choose a department: salespeople's figures are their own.
  const deptId = employee?.is_front_line === false ? await getDefaultDeptId() : undefined;

  const expand = (card: TemplateCard, index: number, cards: readonly TemplateCard[]) =>
    DailyReportCard.cardMap
      .get(card.card_type)
      ?.fetchTemplateData?.(card, index, {cards, reportDate, date: cardPeriod(reportDate), deptId});

  const fill = async (module: TemplateModule): Promise<DailyReportModule> => {
    const made = await Promise.all(listOf<TemplateCard>(module.cards).map(expand));
    const cards = (made.flat(Infinity) as (DailyReportCardItem | null | undefined)[]).filter(card => !!card);
    return {...emptySection(module), cards};
  };
  return Promise.all(template.map(fill));
}
