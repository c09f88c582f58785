import type {World} from '..';
import {stages} from '../enums/opportunities';
import {peopleSeenBy, type Person} from '../people';
import {FIRST, seedOpportunities} from './seed';
import type {Opportunity} from './types';

export {findProject, type MerchantProject, merchantProjects} from './projects';
export {type Schedule, schedules} from './schedules';
export type {Opportunity, Task} from './types';

export const CANCELLED = '1616139372779';
export const ORDERED = '1616139372778';

/** All opportunities, with the changes since the start, also those that were removed. */
const everyOpportunity = (world: World) => world.keep('opportunities', () => seedOpportunities(world));
const opportunitiesIn = (world: World) => everyOpportunity(world).filter(({isRemoved}) => !isRemoved);

/** An opportunity, also one that somebody has removed: other phones may still show it. */
export const knownOpportunity = (world: World, id: unknown) =>
  everyOpportunity(world).find(opportunity => String(opportunity.id) === String(id));

export const findOpportunity = (world: World, id: unknown) =>
  opportunitiesIn(world).find(opportunity => String(opportunity.id) === String(id));

/** The opportunities of a salesperson, or of all salespeople below a leader; the newest first. */
export function opportunitiesSeenBy(world: World, person: Person) {
  const owners = new Set(peopleSeenBy(person).map(({id}) => id));
  return opportunitiesIn(world)
    .filter(({ownerId}) => owners.has(ownerId))
    .toSorted((one, other) => other.createdAt - one.createdAt || other.id - one.id);
}

export function addOpportunity(world: World, fields: Omit<Opportunity, 'id' | 'createdAt'>): Opportunity {
  const all = everyOpportunity(world);
  const id = Math.max(FIRST - 1, ...all.map(one => one.id)) + 1;
  const opportunity = {...fields, id, createdAt: world.now()};
  all.push(opportunity);
  return opportunity;
}

export const changeOpportunity = (opportunity: Opportunity, fields: Partial<Opportunity>) =>
  void Object.assign(opportunity, fields, {isChanged: true});

/** The type of the stage: "processing", "win" or "lose". */
export const stageTypeOf = ({base}: Opportunity) =>
  stages.find(({code}) => code === String(base.stage))?.type ?? 'processing';

export const budgetOf = ({budget}: Opportunity) => ({
  total: budget.reduce((sum, {estimatedAmount}) => sum + estimatedAmount, 0),
  start: Math.min(...budget.map(({startTime}) => startTime)),
  end: Math.max(...budget.map(({endTime}) => endTime)),
});

/** Whether the opportunity has a budget, and all of it lies between these times. */
export function isBudgetWithin(opportunity: Opportunity, from = 0, to = Infinity): boolean {
  const {start, end} = budgetOf(opportunity);
  return opportunity.budget.length > 0 && start >= from && end <= to;
}

/** The chance of an order in percent, which stands in the stage's name. */
export const chanceOf = ({base}: Opportunity) =>
  Number.parseInt(stages.find(({code}) => code === String(base.stage))?.desc ?? '0', 10);

export type MessengerGroup = {id: number; name: string};

/** The office messenger's groups that opportunities can be bound to. */
export const messengerGroups = (world: World): MessengerGroup[] =>
  world.keep('messenger groups', () =>
    ['晨光美妆项目群', '味来食品项目群', '远山汽车项目群'].map((name, at) => ({id: 4_250_301 + at, name})),
  );
