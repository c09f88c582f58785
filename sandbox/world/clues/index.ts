import type {ToolkitClue, TrackingLog} from '../../../apps/marketing_tools/customers/types';
import type {VisitorTrack} from '../../../apps/marketing_tools/tracks/types';
import type {World} from '..';
import {industries} from '../industries';
import {numbersFrom} from '../numbers';
import type {Person} from '../people';
import {areas} from './areas';
import {type Clue, seedClues} from './seed';
import {visitorTracksIn} from './tracks';

export {areas, type Clue};

export const cluesIn = (world: World) => world.keep('clues', () => seedClues(world));

/** The clues of an opportunity. The default one, whose details it shows, comes first. */
export const cluesOf = (world: World, opportunityId: number) =>
  cluesIn(world)
    .filter(clue => clue.opportunityId === opportunityId)
    .toSorted((one, other) => Number(other.isDefault) - Number(one.isDefault));

/** The clues that a person follows, and all visitors of the person's shares. */
export function cluesSeenBy(world: World, {id}: Person): Clue[] {
  const visitors = new Set(
    visitorTracksIn(world)
      .filter(({employeeId}) => employeeId === id)
      .map(({clueId}) => clueId),
  );
  return cluesIn(world).filter(({clueId, owner}) => owner === id || visitors.has(clueId));
}

/** A clue whose opportunity belongs to this company. A company without a name has none. */
export const opportunityOfCompany = (world: World, companyName: string) =>
  cluesIn(world).find(clue => clue.opportunityId && companyName && clue.companyName === companyName);

const belongings = {
  1: '跟进中的线索',
  2: '他人跟进中的线索',
  3: '已置为我的商机',
  4: '已被他人置为商机',
} as const;

const belongingOf = ({owner, opportunityId}: Clue, person: Person) =>
  owner === person.id ? (opportunityId ? 3 : 1) : opportunityId ? 4 : 2;

/** The owner of a clue, in the words that this person reads. */
export const belongingFor = (clue: Clue, person: Person): Partial<VisitorTrack> => {
  const clueBelongingStatus = belongingOf(clue, person);
  return {clueBelongingStatus, clueBelongingStatusContentV2: belongings[clueBelongingStatus]};
};

const nameIn = (rows: readonly {code: number; name: string}[], code: number) =>
  rows.find(row => row.code === code)?.name ?? '';
const below = <Row>(rows: readonly {children: readonly Row[]}[]) => rows.flatMap(({children}) => children);

/** The names for a clue's codes of industry and place. */
export const placeNamesOf = (clue: Clue): Partial<ToolkitClue> => ({
  firstIndustryName: nameIn(industries, clue.firstIndustryId),
  secondIndustryName: nameIn(below<{code: number; name: string}>(industries), clue.secondIndustryId),
  provinceName: nameIn(areas, clue.provinceId),
  cityName: nameIn(below(areas), clue.cityId),
});

/** The facts about the company, which each of its clues holds. */
export const companyFieldsOf = (clue: Clue): Partial<Clue> => ({
  companyName: clue.companyName,
  firstIndustryId: clue.firstIndustryId,
  secondIndustryId: clue.secondIndustryId,
  provinceId: clue.provinceId,
  cityId: clue.cityId,
});

export const opportunityNumbers = (world: World) =>
  world.keep('numbers of opportunities made of clues', () =>
    numbersFrom(seedClues(world).flatMap(({opportunityId}) => opportunityId ?? [])),
  );

/** Makes an opportunity of a clue, even another person's, or adds it to the existing one of the same company. */
export function convertClue(world: World, clue: Clue, {id}: Person): number {
  const existing = opportunityOfCompany(world, clue.companyName);
  const opportunityId = existing?.opportunityId ?? opportunityNumbers(world).next();
  Object.assign(clue, {owner: id, opportunityId, isDefault: !existing});
  return opportunityId;
}

/** Gives an opportunity another default clue after it has lost its own. */
export function keepDefault(world: World, opportunityId: number) {
  const [first] = cluesOf(world, opportunityId);
  if (first) first.isDefault = true;
}

const SIX_HOURS = 6 * 3_600_000;

export type FollowUp = Omit<TrackingLog, 'clueName' | 'clueAvatar'> & {id: number; clueId: number};

const notes = ['电话沟通，客户对投放有兴趣', '已发送案例，约下周见面', '客户询问报价', '微信沟通预算与素材'];
const FOLLOWED = [
  ...Array.from({length: 3}, () => 8001),
  ...Array.from({length: 22}, (_, at) => 8006 + (at % 2)),
];

/** The records of talks with customers, the newest first. */
export const followUpsIn = (world: World) =>
  world.keep('follow-ups', (): FollowUp[] =>
    FOLLOWED.map((clueId, at): FollowUp => ({
      id: 4_173_000 + FOLLOWED.length - at,
      clueId,
      employeeName: '王芳',
      content: notes[at % notes.length] ?? '',
      createTime: world.now() - (at + 1) * SIX_HOURS,
    })),
  );
