import type {PageRequest} from '@library/core/navigation';
import type {LocalMessage} from './api';

type Id = number | string;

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

/** The pages that messages name. Their parameters come from outside: only ids are taken. */
const pages: Readonly<
  Record<string, (params: Readonly<Record<string, unknown>>) => PageRequest<'local_life'> | undefined>
> = {
  taskdetail: ({planId, oppoId}) =>
    isId(planId) && isId(oppoId) ? {routeName: 'TaskDetail', params: {planId, oppoId}} : undefined,
  customerdetail: ({id}) => (isId(id) ? {routeName: 'CustomerDetail', params: {id}} : undefined),
};

const pageOf = (name: string | null | undefined) =>
  name && Object.hasOwn(pages, name) ? pages[name] : undefined;

/** Whether the card offers to look at something. */
export const isActionable = ({ext_info}: LocalMessage) =>
  ACTION_MESSAGE_TYPE.has(ext_info?.message_type ?? 0) || !!pageOf(ext_info?.action_module);

export const targetOf = ({ext_info}: LocalMessage) =>
  pageOf(ext_info?.action_module || pagesOfTypes.get(ext_info?.message_type ?? 0))?.(ext_info?.params ?? {});
