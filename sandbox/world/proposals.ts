import type {PromotePurpose} from '../../apps/marketing_tools/proposal/model';
import type {World} from '.';
import {findCompany} from './companies';
import {industries} from './industries';

export const purposes: readonly (PromotePurpose & {id: number})[] = [
  {id: 1, name: '线索收集'},
  {id: 2, name: '门店引流'},
];

export type Proposal = {
  id: number;
  employeeId: number;
  companyName: string;
  industry1: number;
  industry2: number;
  purpose: number;
  clueCount: number;
  readTimes: number;
  /** The seconds for which all readers together have read it. */
  duration: number;
  /** The ids of the clues that have read it in the last seven days. */
  readers: readonly number[];
};

const SALESPERSON = 1000011;
const FIRST = 9501;
const [beauty] = industries;
const [skinCare, makeUp] = beauty.children.map(({code}) => code);
const customer = findCompany(5001);

/** The newest proposal is for 晨光美妆 and was read for more than a day. Those before it are for smaller customers. */
const proposed = (at: number): Proposal => {
  const isNewest = at === 24;
  return {
    id: FIRST + at,
    employeeId: SALESPERSON,
    companyName: isNewest && customer ? customer.name : `美妆客户${String(at + 2).padStart(2, '0')}`,
    industry1: beauty.code,
    industry2: (isNewest ? customer?.secondIndustry : at % 2 === 0 ? makeUp : skinCare) ?? 0,
    purpose: at % 2 === 0 ? 2 : 1,
    clueCount: isNewest ? 12 : at % 4,
    readTimes: isNewest ? 31 : (at % 4) * 2,
    duration: isNewest ? 25 * 3600 : (at % 4) * 1241,
    readers: isNewest ? [8001, 8006] : [],
  };
};

/** All proposals, the newest last. */
export const proposalsIn = (world: World) =>
  world.keep('proposals', (): Proposal[] => Array.from({length: 25}, (_, at) => proposed(at)));

type Wanted = Pick<Proposal, 'employeeId' | 'companyName' | 'industry1' | 'industry2' | 'purpose'>;

/** The employee's proposal for a company, an industry and a purpose. If there is none, a new one is made. */
export function proposalFor(world: World, wanted: Wanted): Proposal {
  const all = proposalsIn(world);
  const fields = Object.keys(wanted) as (keyof Wanted)[];
  const found = all.find(one => fields.every(field => one[field] === wanted[field]));
  if (found) return found;
  const made = {...wanted, id: FIRST + all.length, clueCount: 0, readTimes: 0, duration: 0, readers: []};
  all.push(made);
  return made;
}
