import {writeDate} from '@library/shared/dates';
import {PROJECT_CATEGORY} from '../../../projects/constants';
import {groupBySpecialProject} from '../../../projects/grouping';
import type {ProjectRecord, Stage} from '../../../projects/record';

export const QUICK_FILTER_KEY = {FOCUS: 1, DOING: 2} as const;
export const QUICK_FILTER = [
  {label: '我关注的', value: QUICK_FILTER_KEY.FOCUS},
  {label: '进行中', value: QUICK_FILTER_KEY.DOING},
] as const;
export const DOING_PROJECT_STATUS = 1;

const {STIMULATE, INCENTIVE} = PROJECT_CATEGORY;

/** Rewards for customers or salespeople stand in a venue by their days, other projects only if they name a stage. */
export const isActivity = ({category, venueStage}: ProjectRecord): boolean =>
  !!venueStage || category === STIMULATE || category === INCENTIVE;

const dayOf = (date: string | undefined) => (date ? writeDate(date) : undefined);

/** An activity belongs to the stage that it names, or else to those of its days. */
function isIn({startDate, endDate, venueStage}: ProjectRecord, stage: Stage): boolean {
  if (venueStage) return venueStage === stage.code;
  const [start = '', end = '9999'] = [dayOf(startDate), dayOf(endDate)];
  return end >= writeDate(stage.startDate) && start <= writeDate(stage.endDate);
}

const byStart = (one: ProjectRecord, other: ProjectRecord) =>
  (one.startDate ?? '').localeCompare(other.startDate ?? '');
const priorityOf = ({quintarActivityPriority: priority}: ProjectRecord) =>
  priority || Number.MAX_SAFE_INTEGER;

/** The activities of each stage, those for customers first, grouped by their special projects. */
export const groupByActivityList = (activities: readonly ProjectRecord[], stages: readonly Stage[]) =>
  stages.map(stage => {
    const own = activities.filter(activity => isIn(activity, stage));
    const isForCustomers = ({category}: ProjectRecord) => category === INCENTIVE;
    const ordered = [
      ...own.filter(isForCustomers).toSorted(byStart),
      ...own
        .filter(activity => !isForCustomers(activity))
        .toSorted((one, other) => priorityOf(one) - priorityOf(other) || byStart(one, other)),
    ];
    const ids = ordered.map(({id}) => id);
    return groupBySpecialProject(ordered.filter(({id}, at) => ids.indexOf(id) === at));
  });
