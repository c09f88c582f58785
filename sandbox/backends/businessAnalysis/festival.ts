/*
 * Compares the cost of a scope since the start of the sales festival with its target and with the
 * time that has passed. The route turns the result into its answer and passes `null` on.
 */
import type {FestivalInfo} from '../../../apps/ostrel_biz_app/api/operations';
import type {Backend} from '../../backend';
import {aboutScope} from '../../kinds/analysis';
import type {World} from '../../world';
import {costsAt, percent} from '../../world/costs';
import {addDays, daysOf} from '../../world/dates';
import {festival as festivalNow, targetOf} from '../../world/targets';
import {accountsOf, type ScopeFields} from '../scope';

/** A department's progress in the sales festival; `null` outside of a festival, or without a target. */
export function festivalOf(scope: ScopeFields, world: World) {
  const {name, startsAfter, days} = festivalNow;
  const costs = costsAt(world.now());
  const soFar = {from: addDays(world.firstDay, startsAfter), to: costs.today};
  // Today is left out, so this counts finished days and is 0 on the first one.
  const daysBefore = daysOf(soFar).length - 1;
  const target = targetOf(scope.dept_id, 'festival');
  // A target of 0 also ends here, so nothing is divided by it below.
  if (!target || daysBefore >= days) return null;
  const cost = costs.inPeriod(accountsOf(scope), soFar);
  // The finished hours count as part of a day: 3 days and 12 hours out of 10 days are 35 percent.
  const timeProgress = percent(daysBefore + costs.hours / 24, days);
  return {name, cost, target, progress: percent(cost, target), timeProgress};
}

export const festival: Backend['routes'] = {
  'POST /festival/realtime': aboutScope({}, (scope, {world}): FestivalInfo | null => {
    const found = festivalOf(scope, world);
    if (!found) return null;
    const {name, cost, progress, timeProgress} = found;
    return {festival_name: name, total_cost: cost, progress, progress_lower: progress < timeProgress};
  }),
};
