import {makeStatistic} from '../Statistic/Statistic';
import {kit} from './kit';

export const Statistic = makeStatistic(kit);
