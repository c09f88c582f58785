import {listOf} from '@library/shared/http';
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

/** The sections and cards with which the employee's new reports begin. */
export async function askForTemplate(employee: SaleEmployee | undefined): Promise<readonly TemplateModule[]> {
  const {employee_id} = employee ?? {};
  if (!employee_id) return [];
  return listOf<TemplateModule>((await dailyReportApi.getTemplate({employee_id})).data?.template);
}

const emptySection = ({
  module_name,
  placeholder,
  category,
  is_required = false,
}: TemplateModule): DailyReportModule => ({module_name, placeholder, category, is_required, cards: []});

/** Only leaders choose a department: salespeople's figures are their own. */
export const askForDept = ({employee, getDefaultDeptId}: TemplateRequest) =>
  employee?.is_front_line === false ? getDefaultDeptId() : undefined;

/**
 * The sections of a new report, with that day's figures on their cards. Rejects if the figures can't be loaded.
 * `onSections` gets the sections without cards while these are loading.
 */
export async function loadTemplate(
  request: TemplateRequest,
  asked = askForTemplate(request.employee),
  onSections?: (sections: readonly DailyReportModule[]) => void,
): Promise<readonly DailyReportModule[]> {
  const {reportDate} = request;
  const template = await asked;
  onSections?.(template.map(emptySection));
  const deptId = await askForDept(request);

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
