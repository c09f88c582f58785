import type {DialogOptions} from 'vantel';
import type {RoiRequest} from '../../app/api';

export type InputName = Exclude<keyof RoiRequest, 'product_profit_rate'>;
/** The figures as they were typed. */
export type Figures = {readonly [Name in InputName]?: string};

type Input = {
  name: InputName;
  label: string;
  unit: '元' | '%';
  expand?: boolean;
  tip?: DialogOptions;
};

const tip = (title: string, content: string): DialogOptions => ({title, content});

export const inputs: readonly Input[] = [
  {name: 'product_avg_price_per_customer', label: '客单价', unit: '元'},
  {name: 'product_avg_cost', label: '产品成本', unit: '元'},
  {name: 'platform_commission_percentage', label: '平台佣金', unit: '%'},
  {name: 'corrib_commission_percentage', label: '达人佣金', unit: '%'},
  {
    name: 'return_rate_pre_sale',
    label: '售前退货率',
    unit: '%',
    tip: tip('售前退货率', '发货前退款的订单占全部订单的比例'),
  },
  {
    name: 'return_rate_post_sale',
    label: '售后退货率',
    unit: '%',
    tip: tip('售后退货率', '发货后退货的订单占已发货订单的比例'),
  },
  {name: 'deliver_express_fee', label: '发货快递费', unit: '元'},
  {name: 'return_express_fee', label: '退货快递费', unit: '元'},
  {name: 'expect_total_profit_rate', label: '预期总利润率', unit: '%', expand: true},
];

/** The typed or pasted figure without its groups; `undefined` for a text with more than digits and a point. */
export function takeFigure(typed: string): string | undefined {
  const text = typed.replace(/[,\s]/g, '');
  return /^\d*\.?\d*$/.test(text) ? text : undefined;
}

/** A single point counts as an empty field. */
const figureOf = (text = '') => (text === '.' ? '' : text);

/** The part of the price that is left after the cost, in percent; nothing without a price. */
export function profitRateOf({product_avg_price_per_customer, product_avg_cost}: Figures): string {
  const price = Number(product_avg_price_per_customer);
  const cost = Number(figureOf(product_avg_cost));
  return price > 0 && Number.isFinite(cost) ? (((price - cost) / price) * 100).toFixed(2) : '';
}

export const requestOf = (figures: Figures): RoiRequest =>
  ({
    ...Object.fromEntries(inputs.map(({name}) => [name, figureOf(figures[name]) || '0'])),
    product_profit_rate: profitRateOf(figures) || '0',
  }) as RoiRequest;
