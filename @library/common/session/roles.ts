import {API_HOST_PROD_SWITCH} from '../config/hosts';
import type {Role} from './types';

type RoleRow = {quenby: number; prod?: number; name: string; key?: string; alias?: string};

/** The roles that the app knows, with their ids in the test and the production environment. */
export const ALL_ROLES_ID_MAP = {
  admin: {quenby: 36477, name: 'Zorn-系统管理员'},
  test: {quenby: 37977, name: 'Zorn-测试角色'},
  industry: {quenby: 38297, prod: 13409, name: 'Zorn-行业销售'},
  life_service: {quenby: 38298, prod: 13413, name: 'Zorn-生活服务'},
  self_customer: {quenby: 38299, prod: 13414, name: 'Zorn-自助客户'},
  tirrel: {quenby: 38304, prod: 13415, name: 'Zorn-Tirrel销售'},
  channel_default: {quenby: 72150, prod: 22773, name: 'Zorn-渠道默认角色'},
  channel_leader: {
    quenby: 38300,
    prod: 13420,
    name: 'Zorn-渠道leader',
    key: 'channel_leader',
    alias: 'Leader',
  },
  channel_sale: {quenby: 38301, prod: 13427, name: 'Zorn-渠道销售', key: 'channel_sale', alias: '销售'},
  channel_originality: {
    quenby: 38302,
    prod: 13429,
    name: 'Zorn-渠道创意',
    key: 'channel_originality',
    alias: '创意',
  },
  channel_other: {quenby: 38303, prod: 13430, name: 'Zorn-渠道其他', key: 'channel_other', alias: '其他'},
} satisfies Record<string, RoleRow>;

type RoleKey = keyof typeof ALL_ROLES_ID_MAP;

export function hasRole(roles: readonly Role[], ...keys: RoleKey[]): boolean {
  const ids = keys.map(key => (ALL_ROLES_ID_MAP[key] as RoleRow)[API_HOST_PROD_SWITCH ? 'prod' : 'quenby']);
  return roles.some(({id}) => ids.includes(id));
}
