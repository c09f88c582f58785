/*
 * Holds the roles on offer and checks an application against them, throwing a Refusal with code
 * 400 at the first field that fails.
 */
import type {Role} from '../../apps/ostrel_biz_app/pages/VormAuthApply/authApi';
import {Refusal} from '../backend';
import {roles} from './roles';

/** The roles for which staff can apply. The last ones are seldom granted. */
export const applicableRoles: readonly Role[] = [
  {...roles.industry, status: 0},
  {id: 13501, name: 'Zorn-销售支持leader', status: 1},
  {id: 13411, name: 'Zorn-行业销售leader'},
  roles.channelSales,
  roles.channelLeader,
  roles.localServices,
  {id: 13502, name: 'Zorn-数据分析', status: 1},
];

export type Application = {roleIds: number[]; effectiveType: number; applyDesc: string};

/**
 * Compares strictly, so an id sent as a string is unknown.
 */
const isKnown = (id: unknown) => applicableRoles.some(role => role.id === id);

export function checkApplication({roleIds, effectiveType, applyDesc}: Partial<Application> = {}) {
  // The length is tested first because `every` accepts an empty list.
  if (!roleIds?.length || !roleIds.every(isKnown)) throw new Refusal(400, '角色不存在');
  if (![1, 3, 4, 5].includes(effectiveType ?? 0)) throw new Refusal(400, '有效期不正确');
  // A reason of exactly 100 characters still passes.
  if (!applyDesc || applyDesc.length > 100) throw new Refusal(400, '申请原因不正确');
}
