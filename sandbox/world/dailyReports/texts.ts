import type {AutoAddRequest} from '../../../apps/ka/daily/cards/customer/customerCost';
import type {
  CardData,
  DailyReportCardItem,
  DailyReportModule,
  LineText,
  TextLine,
} from '../../../apps/ka/daily/model/types';
import {GRANULARITY} from '../enums/projects';

type Words = string | readonly [text: string, type: 'bold'];

const line =
  (card_type: string, isDone?: boolean) =>
  (...words: readonly Words[]): TextLine => ({
    card_type,
    data: {
      content: words.map((word): LineText =>
        typeof word === 'string' ? {text: word} : {text: word[0], type: word[1]},
      ),
      isDone,
    },
  });

export const text = line('text');
export const numbered = line('ordered_list');
export const bullet = line('unordered_list');
export const done = line('todo_list', true);
export const todo = line('todo_list', false);

/** A card with the lines that are written below it. */
export const card = (
  card_type: string,
  fields: object,
  ...content: readonly TextLine[]
): DailyReportCardItem => {
  const lines: Pick<CardData, 'content'> = {content};
  return {card_type, data: {...fields, ...lines}};
};

const highestCost: Partial<AutoAddRequest> = {
  auto_add: ['TOP_COST'],
  customer_item_type: GRANULARITY.company,
};

/** The sections of every report. */
export const template: readonly DailyReportModule[] = [
  {
    module_name: '工作总结',
    placeholder: '请填写工作总结或点击「添加数据」快速关联',
    is_required: true,
    cards: [
      {card_type: 'cost', data: {}},
      {card_type: 'customer', data: highestCost},
    ],
  },
  {module_name: '工作计划', placeholder: '请填写工作计划', is_required: true, cards: []},
  {module_name: '问题反馈', category: 1, cards: []},
];

/** The template's sections with a summary and a plan. */
export const written = (summary: readonly DailyReportCardItem[], plan: readonly DailyReportCardItem[]) =>
  template.map((section, at): DailyReportModule => ({...section, cards: [summary, plan][at] ?? []}));

const summaries = [
  '拜访两家客户，确认618期间的投放节奏。',
  '跟进新客户的开户进度，资质已提交审核。',
  '与优化师复盘本周素材，调整了出价策略。',
  '完成月度复盘材料，并与客户对齐目标。',
  '协助客户处理素材审核问题，已恢复投放。',
  '整理行业案例，为下周提案做准备。',
  '沟通品牌直播方案，客户反馈积极。',
];
const plans = ['继续推进618方案', '回访重点客户', '准备下周的提案', '跟进素材审核'];

export const usualText = (at: number) => text(summaries[at % summaries.length] ?? '');
export const usualPlan = (at: number) => numbered(plans[at % plans.length] ?? '');
