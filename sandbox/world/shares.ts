import type {World} from '.';
import {addDays, dayOf, timeAt} from './dates';

/** What employees share of their cards and cases, and who looked at it: codes as the sales tools write them. */
const sharedKinds = {card: 1, case: 2, proposal: 3, nativeCase: 4} as const;
export const viewedKinds = {card: 1, case: 11, proposal: 37} as const;

type Share = {
  employeeId: number;
  kind: number;
  form: number;
  target: number;
  sourceId?: number;
  time: number;
};
type View = {employeeId: number; kind: number; time: number};

const SALESPERSON = 1000011;

/** So many today, and so many on each of the five days before. */
const timesOf = (now: number, today: number, before: number) => {
  const day = dayOf(now);
  const on = (ago: number, count: number) =>
    Array.from({length: count}, (_, at) => timeAt(addDays(day, -ago), 9, at * 7));
  return [...on(0, today), ...[1, 2, 3, 4, 5].flatMap(ago => on(ago, before))];
};

export const sharesIn = (world: World) =>
  world.keep('shares', (): Share[] =>
    [
      {kind: sharedKinds.case, times: timesOf(world.now(), 3, 4)},
      {kind: sharedKinds.card, times: timesOf(world.now(), 1, 2)},
    ].flatMap(({kind, times}) =>
      times.map(time => ({employeeId: SALESPERSON, kind, form: 2, target: 2, time})),
    ),
  );

export const viewsIn = (world: World) =>
  world.keep('views', (): View[] =>
    [
      {kind: viewedKinds.case, times: timesOf(world.now(), 11, 9)},
      {kind: viewedKinds.card, times: timesOf(world.now(), 2, 5)},
    ].flatMap(({kind, times}) => times.map(time => ({employeeId: SALESPERSON, kind, time}))),
  );

/** How often a case was shared since the start. What was shared before stands in its own number. */
export const sharesOf = (world: World, caseId: number) =>
  sharesIn(world).filter(({sourceId}) => sourceId === caseId).length;

export const isToday = ({now}: World, {time}: {time: number}) => dayOf(time) === dayOf(now());
