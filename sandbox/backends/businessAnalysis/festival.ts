import type {Backend} from '../../backend';
import {costsAt, percent} from '../../world/costs';
import {addDays, daysOf} from '../../world/dates';
import {festival as festivalNow, targetOf} from '../../world/targets';
import {accountsOf, readingScope} from '../scope';

export const festival: Backend['routes'] = {
  'POST /festival/realtime': readingScope((scope, {world}) => {
    const {name, startsAfter, days} = festivalNow;
    const costs = costsAt(world.now());
    const soFar = {from: addDays(world.firstDay, startsAfter), to: costs.today};
    const daysBefore = daysOf(soFar).length - 1;
    const target = targetOf(scope.dept_id, 'festival');
    if (!target || daysBefore >= days) return null;
    const cost = costs.inPeriod(accountsOf(scope), soFar);
    const progress = percent(cost, target);
    const timeProgress = percent(daysBefore + costs.hours / 24, days);
    return {festival_name: name, total_cost: cost, progress, progress_lower: progress < timeProgress};
  }),
};
