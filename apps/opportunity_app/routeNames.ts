import {isMiniProgram} from '@library/common/config';

/** The app's pages; the first is the one that it opens with. */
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

/** A mini-program knows its pages by their paths. */
export const routeNamesOf = (inMiniProgram: boolean) =>
  Object.fromEntries(
    pages.map(page => [page, inMiniProgram ? `/pages/${page}/index` : page]),
  ) as unknown as RouteNames;

/** By these the app's pages open each other, so that both builds find them. */
export const AllRoutes = routeNamesOf(isMiniProgram);
