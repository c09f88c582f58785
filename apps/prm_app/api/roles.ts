/*
 * Holds the role ids and filters items by them.
 */
import {userInstance} from '@library/common/session';

export const RoleId = {
  channelSales: 13427,
  channelSalesLeader: 13420,
  channelOther: 13430,
  corribSales: 22355,
  corribSalesLeader: 22356,
  mcnSales: 22360,
  mcnSalesLeader: 22361,
} as const;

export type ForRoles = {canSeeRoleIds: readonly number[]};

/** The items that one of the user's roles may see. */
export function seenByUser<Item extends ForRoles>(items: readonly Item[]): Item[] {
  // `includes` compares strictly: an id that came as the text '13427' would match nothing without
  // `Number`.
  const own = userInstance.getAllRoles().map(({id}) => Number(id));
  return items.filter(({canSeeRoleIds}) => canSeeRoleIds.some(id => own.includes(id)));
}
