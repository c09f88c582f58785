import type {Backend} from '../../backend';
import {costsAt} from '../../world/costs';
import {addDays} from '../../world/dates';
import {festival as festivalNow, targetOf} from '../../world/targets';
import {accountsOf, readingScope} from '../scope';

export const festival: Backend['routes'] = {
  'POST /festival/realtime': readingScope((scope, {world}) => {
    const target = targetOf(scope.dept_id, 'festival');
    if (!target) return null;
    const {name, startsAfter, days} = festivalNow;
    const costs = costsAt(world.now());
    const cost = costs.inPeriod(accountsOf(scope), {
      from: addDays(costs.today, startsAfter),
      to: costs.today,
    });
    const progress = (cost / target) * 100;
    const timeProgress = ((costs.hours / 24 - startsAfter) / days) * 100;
    return {festival_name: name, total_cost: cost, progress, progress_lower: progress < timeProgress};
  }),
};
