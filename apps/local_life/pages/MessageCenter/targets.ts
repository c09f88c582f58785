import type {Id} from '@library/core/id';
import type {PageRequest} from '@library/core/navigation';
import type {LocalMessage} from './api';

/** They are about something that can be done, wherever they lead. */
const ACTION_MESSAGE_TYPE = new Set([1, 3, 4, 7, 8]);

/** The pages of those that name none themselves. */
const pagesOfTypes = new Map([
  [3, 'customerdetail'],
  [4, 'customerdetail'],
  [6, 'taskdetail'],
  [7, 'taskdetail'],
  [8, 'customerdetail'],
]);

const isId = (value: unknown): value is Id =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

type Request = PageRequest<'local_life'>;
type Told = Readonly<Record<string, unknown>>;

/** The pages about one merchant. */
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
  ({id}: Told): Request | undefined =>
    isId(id) ? {routeName, params: {id}} : undefined;
const inside = merchantPage('CustomerDetail');
const outside = merchantPage('OrderDetail');

/** The pages that messages name. Their parameters come from outside: only ids are taken. */
const pages: Readonly<Record<string, (told: Told, isOutside: boolean) => Request | undefined>> = {
  taskdetail: ({planId, oppoId}) =>
    isId(planId) && isId(oppoId) ? {routeName: 'TaskDetail', params: {planId, oppoId}} : undefined,
  customerdetail: (told, isOutside) => (isOutside ? outside : inside)(told),
  orderdetail: outside,
  saleremarks: merchantPage('SalesRemarks'),
  salevisits: merchantPage('SalesVisits'),
  statushistory: merchantPage('StatusHistory'),
  saleprogress: merchantPage('SaleProgress'),
  contacts: ({opportunityId}) =>
    isId(opportunityId) ? {routeName: 'ContactsList', params: {opportunityId}} : undefined,
  customermanage: () => ({routeName: 'CustomerManage'}),
  customersearch: () => ({routeName: 'CustomerSearch'}),
  taskcreate: () => ({routeName: 'TaskCreate'}),
  OpportunityCreate: () => ({routeName: 'OpportunityCreate'}),
};

const pageOf = (name: string | null | undefined) =>
  name && Object.hasOwn(pages, name) ? pages[name] : undefined;

/** Whether the card offers to look at something. */
export const isActionable = ({ext_info}: LocalMessage) =>
  ACTION_MESSAGE_TYPE.has(ext_info?.message_type ?? 0) || !!pageOf(ext_info?.action_module);

/** Those who meet merchants have another view of them than those who call them. */
export function targetOf({ext_info}: LocalMessage, isOutside: boolean): Request | undefined {
  const {action_module, message_type, params} = ext_info ?? {};
  const page = pageOf(action_module) ?? pageOf(pagesOfTypes.get(message_type ?? 0));
  return page?.(params ?? {}, isOutside);
}
