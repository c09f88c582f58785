import {isRecord} from '@library/core/isRecord';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {askTwice, fetchCaller, listOf} from '../http';
import {AUTH_GET_ALL_ROLES, AUTH_GET_FUNC_CODE_TREES_V2, KESTRY_AB_TEST_CONFIG} from '../http/paths';
import {getObjectItem, rememberObject} from './storage';
import type {AuthorityNode, Role} from './types';

const STORAGE_KEY = 'App-Portal-zorn-User-Rights';

const requests = {
  roles: () => fetchCaller.get<unknown>(AUTH_GET_ALL_ROLES, {params: {flag: 1}}),
  functions: () => fetchCaller.get<unknown>(AUTH_GET_FUNC_CODE_TREES_V2),
  abConfig: () => fetchCaller.get<unknown>(KESTRY_AB_TEST_CONFIG),
};
const failures = {
  roles: '获取角色权限失败',
  functions: '获取功能权限树失败',
  abConfig: '获取AB实验配置失败',
} satisfies Record<keyof typeof requests, string>;
const names = Object.keys(requests) as (keyof typeof requests)[];

/**
 * The user's roles, functions and A/B configuration, as the back end sends them. Those that couldn't be loaded are
 * missing.
 */
export type Rights = {readonly [Name in keyof typeof requests]?: unknown};

export const recordsOf = <Item>(answer: unknown) => listOf<Item>(answer).filter(item => isRecord(item));
export const rolesIn = ({roles}: Rights) => recordsOf<Role>(roles);
export const functionsIn = ({functions}: Rights) => recordsOf<AuthorityNode>(functions);

/** Loads the rights. Those that fail are left out, because the sign-in works without them. */
export async function askForRights(isFinal: (error: unknown) => boolean): Promise<Rights> {
  const ask = (name: keyof Rights) =>
    askTwice(requests[name], isFinal).then(
      answer => ({[name]: answer}),
      error => {
        console.log(failures[name], (error as Error)?.message);
        return {};
      },
    );
  return Object.assign({}, ...(await Promise.all(names.map(ask))));
}

/** Replaces missing rights by those of the user's last run. */
export const withLastRights = async (told: Rights): Promise<Rights> => ({
  ...(await getObjectItem<Rights>(STORAGE_KEY, {})),
  ...told,
});

/** Stores the rights for the next run, and tries to load the missing ones until they are there. */
export function completeRights(
  rights: Rights,
  told: Rights,
  isLatest: () => boolean,
  take: (rights: Rights) => void,
) {
  let known = rights;
  rememberObject(STORAGE_KEY, known);
  for (const name of names.filter(one => !(one in told))) {
    tryUntilThere(async () => {
      if (!isLatest()) return true;
      const answer = await requests[name]();
      if (!isLatest()) return true;
      known = {...known, [name]: answer};
      rememberObject(STORAGE_KEY, known);
      take(known);
      return true;
    });
  }
}
