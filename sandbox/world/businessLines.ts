import {type Account, accountsIn} from './accounts';
import type {Customer} from './customers';

/** The lines of business in which accounts advertise. */
export const businessLines = [
  {id: 0, name: '广告'},
  {id: 3, name: 'Corrib'},
  {id: 80, name: 'Merrin'},
  {id: 10089, name: 'Hessel'},
] as const;

const lineByAccount: Readonly<Record<string, number>> = {
  70005: 80,
  70006: 3,
  70125: 3,
  70126: 3,
  70127: 10089,
};

export const lineOf = ({id}: Account) => lineByAccount[id] ?? 0;

export const accountsOfLine = ({id}: Pick<Customer, 'id'>, line?: unknown) =>
  accountsIn({customer: id}).filter(
    account => line === undefined || line === null || lineOf(account) === Number(line),
  );

export type Balance = {all: number; usable: number; cash: number; given: number};

/** The balance of an account, in yuan. */
export function balanceOf(account: Account): Balance {
  const idle = lineOf(account) === 0 ? 1000 : 0;
  const all = account.yesterday > 0 ? account.yesterday * (account.company?.daysOfBalance ?? 0) : idle;
  // A tenth is frozen. Of a fifth that isn't cash, three quarters were given for nothing.
  return {all, usable: all * 0.9, cash: all * 0.8, given: all * 0.15};
}
