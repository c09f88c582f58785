/*
 * Serves the toolkit's basic data, takes reports of shares and counts them for the dashboard.
 * forToolkit puts the check of the right in front of each route. reportShare appends to a list in
 * the world, and interactions reads that list together with the views that shared pages record, so
 * a report shows in the next count. The list behind sharesIn holds reported shares and differs
 * from the keyed map of the same name that sharing.ts uses.
 */
import type {API} from '../../../apps/marketing_tools/api/endpoints';
import type {DashboardCounts, IndustryNode} from '../../../apps/marketing_tools/api/types';
import type {Region} from '../../../apps/marketing_tools/cases/filters/config';
import {type Answer, type Call, type KnownFields, Mistake, Refusal, strict} from '../../backend';
import {isAmong, listed} from '../../cut';
import {oneself} from '../../kinds/business';
import {each, oneOf, sharedThing} from '../../kinds/marketing';
import {regions} from '../../world/cases';
import {industries} from '../../world/industries';
import {mayUse} from '../../world/rights';
import {isToday, sharesIn, viewedKinds, viewsIn} from '../../world/shares';
import type {Body, BodyFor} from './body';

/** Routes that need the right to the toolkit. The refusal has no text: the app shows its own. */
export const forToolkit = (routes: Readonly<Record<string, Answer>>): Record<string, Answer> =>
  Object.fromEntries(
    Object.entries(routes).map(([name, answer]) => [
      name,
      (call: Call) => {
        // Checked at each call, because the person is known only then, and before the answer runs,
        // so a refused request changes nothing.
        if (!mayUse.toolkit(call.person)) throw new Refusal(-102, '');
        return answer(call);
      },
    ]),
  );

/**
 * Label and value are both the name, so filters send names and not codes. A city has no children.
 */
const region = (name: string, children?: readonly Region[]): Region => ({label: name, value: name, children});

const regionTree: readonly Region[] = [
  {label: '全国', value: 'all'},
  ...Object.entries(regions).map(([province, cities]) =>
    region(
      province,
      cities.map(city => region(city)),
    ),
  ),
];

/**
 * Here the value is the code and the label the name, unlike in the tree of regions.
 */
const industryTree = industries.map(({name, code, children}): IndustryNode => ({
  label: name,
  value: code,
  children: children.map((child): IndustryNode => ({label: child.name, value: child.code})),
}));

/** The caller's shares and views of the wanted kinds, today's and all. */
const interactions = ({query, world, person}: Call): Body<DashboardCounts> => {
  // A share counts only if it passes all four conditions. The employee is the caller himself, and
  // sourceId is not looked at, so shares of different things are counted together.
  const shares = sharesIn(world).filter(
    one =>
      one.employeeId === person.id &&
      isAmong(listed(query['sourceTypes']), one.kind) &&
      isAmong(listed(query['sourceForms']), one.form) &&
      isAmong(listed(query['targets']), one.target),
  );
  const views = viewsIn(world).filter(
    one => one.employeeId === person.id && isAmong(listed(query['viewTypes']), one.kind),
  );
  // Today's numbers are part of the totals: 4 shares today among 10 give 4 and 10.
  return {
    data: {
      shareCount: shares.filter(one => isToday(world, one)).length,
      viewCount: views.filter(one => isToday(world, one)).length,
      totalShareCount: shares.length,
      totalViewCount: views.length,
    },
  };
};

const reportFields: KnownFields = {
  version: 'any',
  employeeId: oneself,
  sourceType: [1, 2, 3, 4],
  sourceForm: [1, 2, 3, 4],
  sourceId: sharedThing,
  target: [1, 2, 3, 4],
};

const reportShare: Answer = ({body, world, person}) => {
  const {employeeId, sourceType, sourceForm, sourceId, target} = body ?? {};
  if (!employeeId || !sourceType || !sourceForm || !target) throw new Mistake('The share is not described');
  // Numbers sent as text are converted, since the filters of interactions compare kinds, forms and
  // targets. Each report adds an entry, so sending one twice counts twice. The time decides
  // whether it belongs to today.
  sharesIn(world).push({
    employeeId: person.id,
    kind: Number(sourceType),
    form: Number(sourceForm),
    target: Number(target),
    sourceId: Number(sourceId),
    time: world.now(),
  });
  return {};
};

/**
 * The one employee with figures for clues. For others the dashboard gets an empty object, not
 * zeros.
 */
const SALESPERSON = 1000011;

/** Data for all pages of the toolkit. */
export const toolkitRoutes = forToolkit({
  'POST /backend/device/bind/': strict({version: 'any', deviceId: 'any'}, ({body}) => {
    // The device number must be there, but it is not stored.
    if (!body?.deviceId) throw new Refusal(400, '缺少设备号');
    return {};
  }),
  'GET /backend/common/region/': strict({version: 'any'}, (): Body<readonly Region[]> => ({
    data: regionTree,
  })),
  'GET /backend/common/adIndustry/': strict({version: 'any'}, (): Body<IndustryNode[]> => ({
    data: industryTree,
  })),
  'POST /backend/share/report/': strict(reportFields, reportShare),
  'POST /backend/share/remain/': strict(
    {version: 'any', type: ['add']},
    (): BodyFor<typeof API.postRemainShareCount> => ({data: {canShare: true}}),
  ),
  'GET /backend/dashboard/clue/': strict(
    {version: 'any', employeeId: oneself},
    ({person}): BodyFor<typeof API.getDashboardClueData> => ({
      data: person.id === SALESPERSON ? {addClueCount: 2, totalClueCount: 31} : {},
    }),
  ),
  'GET /backend/dashboard/interactive/': strict(
    {
      version: 'any',
      employeeId: oneself,
      viewTypes: each(oneOf(...Object.values(viewedKinds))),
      sourceTypes: each(oneOf(1, 2, 3, 4)),
      sourceForms: each(oneOf(1, 2, 3, 4)),
      targets: each(oneOf(1, 2, 3, 4)),
    },
    interactions,
  ),
});
