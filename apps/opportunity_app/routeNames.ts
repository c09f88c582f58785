import {isMiniProgram} from '@library/common/config';

/** The names of the app's pages. The first one opens with the app. */
const pages = [
  'OpportunityList',
  'CustomerList',
  'CustomerSearch',
  'OpportunityCreate',
  'OpportunityDetail',
  'OpportunitySearch',
  'ScheduleAssociation',
  'OpportunitySelect',
  'ActiveOpportunityCreate',
] as const;

export type OpportunityPage = (typeof pages)[number];
type RouteNames = {readonly [Page in OpportunityPage]: Page};

/** The route names. In a mini-program they are paths. */
export const routeNamesOf = (inMiniProgram: boolean) =>
  Object.fromEntries(
    pages.map(page => [page, inMiniProgram ? `/pages/${page}/index` : page]),
  ) as unknown as RouteNames;

/** The names with which the app opens its own pages, in the host and in the mini-program. */
export const AllRoutes = routeNamesOf(isMiniProgram);
