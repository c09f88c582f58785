import type {World} from '.';
import {addDays, dayOf, timeAt} from './dates';

/** The kinds of shares and views, by the codes of the sales tools. */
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

/** The times of `today` shares today, and of `before` shares on each of the five days before. */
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

/** The number of times that a case was shared since the start. Earlier shares are counted in the case itself. */
export const sharesOf = (world: World, caseId: number) =>
  sharesIn(world).filter(({sourceId}) => sourceId === caseId).length;

export const isToday = ({now}: World, {time}: {time: number}) => dayOf(time) === dayOf(now());
