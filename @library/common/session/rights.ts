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

/** What the user may do and see besides his menu, as the back end writes it: as much of it as is known. */
export type Rights = {readonly [Name in keyof typeof requests]?: unknown};

export const recordsOf = <Item>(answer: unknown) => listOf<Item>(answer).filter(item => isRecord(item));
export const rolesIn = ({roles}: Rights) => recordsOf<Role>(roles);
export const functionsIn = ({functions}: Rights) => recordsOf<AuthorityNode>(functions);

/** The sign-in can do without them: what fails is left out. */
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

/** Unknown isn't none: what couldn't be had is as it was in the user's last run. */
export const withLastRights = async (told: Rights): Promise<Rights> => ({
  ...(await getObjectItem<Rights>(STORAGE_KEY, {})),
  ...told,
});

/** Remembers the user's rights for his next run, and asks for those that the back end hasn't told yet until they are there. */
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
