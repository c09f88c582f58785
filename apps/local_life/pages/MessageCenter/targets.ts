import type {Id} from '@library/core/id';
import type {PageRequest} from '@library/core/navigation';
import {settings} from '../../settings';
import type {LocalMessage} from './api';

/** Types of messages with an action, even if they name no page. */
const ACTION_MESSAGE_TYPE = new Set([1, 3, 4, 7, 8]);

/** The page for messages that name none, by their type. */
const pagesOfTypes = new Map([
  [3, 'customerdetail'],
  [4, 'customerdetail'],
  [6, 'taskdetail'],
  [7, 'taskdetail'],
  [8, 'customerdetail'],
]);

const isId = (value: unknown): value is Id =>
  !!value && (typeof value === 'number' || typeof value === 'string');

type Request = PageRequest<'local_life'>;
type Told = Readonly<Record<string, unknown>>;

/** The first id among several names that messages use for the same field. */
const idOf = (told: Told, names: readonly string[]) => names.map(name => told[name]).find(isId);
const MERCHANT = [settings.noticeFields.merchant, 'oppoId', 'opportunityId'];
const PLAN = [settings.noticeFields.visit, 'planId', 'id'];

/** The page about one merchant, for the user's staff. */
const merchantPage =
  (
    routeName:
      | 'OrderDetail'
      | 'CustomerDetail'
      | 'SalesRemarks'
      | 'SalesVisits'
      | 'StatusHistory'
      | 'SaleProgress',
  ) =>
  (told: Told): Request | undefined => {
    const id = idOf(told, ['id', ...MERCHANT]);
    return id ? {routeName, params: {id}} : undefined;
  };
const inside = merchantPage('CustomerDetail');
const outside = merchantPage('OrderDetail');

/** The pages that messages can name. Of their parameters, which come from outside, only ids are used. */
const pages: Readonly<Record<string, (told: Told, isOutside: boolean) => Request | undefined>> = {
  taskdetail: told => {
    const [planId, oppoId] = [idOf(told, PLAN), idOf(told, MERCHANT)];
    return planId && oppoId ? {routeName: 'TaskDetail', params: {planId, oppoId}} : undefined;
  },
  customerdetail: (told, isOutside) => (isOutside ? outside : inside)(told),
  orderdetail: outside,
  saleremarks: merchantPage('SalesRemarks'),
  salevisits: merchantPage('SalesVisits'),
  statushistory: merchantPage('StatusHistory'),
  saleprogress: merchantPage('SaleProgress'),
  contacts: told => {
    const opportunityId = idOf(told, MERCHANT);
    return opportunityId ? {routeName: 'ContactsList', params: {opportunityId}} : undefined;
  },
  customermanage: () => ({routeName: 'CustomerManage'}),
  customersearch: () => ({routeName: 'CustomerSearch'}),
  taskcreate: () => ({routeName: 'TaskCreate'}),
  OpportunityCreate: () => ({routeName: 'OpportunityCreate'}),
};

const pageOf = (name: string | null | undefined) =>
  name && Object.hasOwn(pages, name) ? pages[name] : undefined;

/** Whether the card offers an action. */
export const isActionable = ({ext_info}: LocalMessage) =>
  ACTION_MESSAGE_TYPE.has(ext_info?.message_type ?? 0) || !!pageOf(ext_info?.action_module);

/**
 * The page that a message opens. The outside and the inside staff have different pages about merchants. A message with
 * an action but without an id opens the list of merchants.
 */
export function targetOf(message: LocalMessage, isOutside: boolean): Request | undefined {
  const {action_module, message_type, params} = message.ext_info ?? {};
  const page = pageOf(action_module) ?? pageOf(pagesOfTypes.get(message_type ?? 0));
  const target = page?.({...message.ext_info, ...params}, isOutside);
  return target ?? (isActionable(message) ? {routeName: 'CustomerManage'} : undefined);
}
