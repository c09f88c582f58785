import type {
  CustomerIdentity,
  CustomerIndustry,
  Place,
  ToolkitClue,
  ToolkitOpportunity,
  TrackingLog,
} from '../../../apps/marketing_tools/customers/types';
import {type Answer, type Call, needing, strict} from '../../backend';
import {cutPage} from '../../cut';
import {clueOpportunity, knownClue} from '../../kinds/marketing';
import {page} from '../../kinds/values';
import {areas, type Clue, cluesIn, cluesOf, cluesSeenBy, followUpsIn, placeNamesOf} from '../../world/clues';
import {industries} from '../../world/industries';
import {mayConvert} from '../../world/rights';
import type {Body} from './body';
import {checkClueConflict, coverClueToOpportunity, identities, updateClue, updateFields} from './clueChanges';
import {noRight, showClue, showTracks, visibleClue, visitsOf} from './clueViews';

/** The caller's own opportunity, by its id or by that of any of its clues. */
function ownOpportunity({world, person}: Call, id: unknown) {
  const wanted = String(id);
  const member = cluesIn(world).find(
    ({opportunityId, clueId, owner}) =>
      opportunityId !== undefined &&
      owner === person.id &&
      [opportunityId, clueId].some(one => String(one) === wanted),
  );
  if (member?.opportunityId === undefined) throw noRight();
  return {opportunityId: member.opportunityId, clues: cluesOf(world, member.opportunityId)};
}

function showOpportunity({world}: Call, opportunityId: number): ToolkitOpportunity {
  const clues = cluesOf(world, opportunityId);
  const [first] = clues;
  if (!first) throw noRight();
  const {companyName, companyAddress, wechatNumber, clueContactInfos} = first;
  const names = placeNamesOf(first);
  const visits = visitsOf(
    world,
    clues.map(({clueId}) => clueId),
  );
  return {
    opportunityId,
    companyName,
    companyAddress,
    wechatNumber,
    clueContactInfos,
    phone: clueContactInfos[0]?.phone ?? '',
    ...names,
    industryName: [names.firstIndustryName, names.secondIndustryName].filter(Boolean).join('|'),
    region: [names.provinceName, names.cityName].filter(Boolean).join(' '),
    latestTime: visits[0]?.time ?? first.createTime,
  };
}

const pageOf = <Row, Told>(
  rows: readonly Row[],
  {query}: Call,
  tell: (row: Row) => Told,
): Body<readonly Told[]> => ({
  data: cutPage(rows, query['page'], query['limit']).map(tell),
  total: rows.length,
});

const listTracks = (call: Call, clueIds: readonly number[]) =>
  pageOf(showTracks(call, visitsOf(call.world, clueIds)), call, track => track);

const listFollowUps = (call: Call, clueIds: readonly number[]) => {
  const rows = followUpsIn(call.world).filter(({clueId}) => clueIds.includes(clueId));
  const clues = cluesIn(call.world);
  return pageOf(rows, call, (row): TrackingLog => {
    const {clueName = '', clueAvatar = ''} = clues.find(({clueId}) => clueId === row.clueId) ?? {};
    return {...row, clueName, clueAvatar};
  });
};

const idsOf = (clues: readonly Clue[]) => clues.map(({clueId}) => clueId);

const addFollowUp: Answer = call => {
  const {world, person, body} = call;
  const {clueId} = visibleClue(call, body?.clueId);
  const content = String(body?.content);
  const logs = followUpsIn(world);
  const id = (logs[0]?.id ?? 0) + 1;
  logs.unshift({id, clueId, employeeName: person.name, content, createTime: world.now()});
  return {};
};

const listOpportunities: Answer = call => {
  const own = cluesIn(call.world).filter(
    ({owner, opportunityId}) => owner === call.person.id && opportunityId,
  );
  const ids = [...new Set(own.map(({opportunityId}) => opportunityId as number))];
  return pageOf(ids, call, id => showOpportunity(call, id));
};

const setDefaultClue: Answer = call => {
  const chosen = visibleClue(call, call.body?.clueId);
  for (const clue of ownOpportunity(call, chosen.clueId).clues) clue.isDefault = clue === chosen;
  return {};
};

const customerIndustries = industries.map(({name, code, children}): CustomerIndustry => ({
  industryName: name,
  industryCode: code,
  children: children.map((child): CustomerIndustry => ({industryName: child.name, industryCode: child.code})),
}));

/** Routes for employees who may turn visitors into opportunities: those who work for an agent may not. */
const forConverters = (routes: Readonly<Record<string, Answer>>) =>
  Object.fromEntries(
    Object.entries(routes).map(([name, answer]) => [
      name,
      (call: Call) => {
        if (!mayConvert(call.person)) throw noRight();
        return answer(call);
      },
    ]),
  );

const paged = {version: 'any', page, limit: page} as const;
const ofClue = {version: 'any', clueId: knownClue} as const;
const ofOpportunity = {version: 'any', opportunityId: clueOpportunity} as const;

/** Clues, which are visitors with details, and the opportunities made of them. */
export const clueRoutes: Readonly<Record<string, Answer>> = {
  'GET /backend/clue/list/': strict(paged, call =>
    pageOf(cluesSeenBy(call.world, call.person), call, one => showClue(call, one)),
  ),
  'GET /backend/clue/detail/': strict(ofClue, (call): Body<ToolkitClue> => ({
    data: showClue(call, visibleClue(call, call.query['clueId'])),
  })),
  'GET /backend/clue/identity/': strict({version: 'any'}, (): Body<CustomerIdentity[]> => ({
    data: identities,
  })),
  'POST /backend/clue/update/': strict(updateFields, updateClue),
  'GET /backend/clue/track/': strict({...ofClue, ...paged}, call =>
    listTracks(call, [visibleClue(call, call.query['clueId']).clueId]),
  ),
  'GET /backend/clue/log/': strict({...ofClue, ...paged}, call =>
    listFollowUps(call, [visibleClue(call, call.query['clueId']).clueId]),
  ),
  'POST /backend/clue/log/add/': strict(
    {...ofClue, content: 'any'},
    needing(['clueId', 'content'], addFollowUp),
  ),
  'GET /backend/industryTree/': strict({version: 'any'}, (): Body<CustomerIndustry[]> => ({
    data: customerIndustries,
  })),
  'GET /backend/provinceCityTree/': strict({version: 'any'}, (): Body<Place[]> => ({data: areas})),

  ...forConverters({
    'GET /backend/clue/conflict/': strict(ofClue, checkClueConflict),
    'POST /backend/clue/convert/': strict(
      {...ofClue, merge: [true, false], request: [true, false]},
      coverClueToOpportunity,
    ),
    'POST /backend/clue/default/': strict(ofClue, setDefaultClue),
    'GET /backend/opportunity/list/': strict(paged, listOpportunities),
    'GET /backend/opportunity/detail/': strict(ofOpportunity, (call): Body<ToolkitOpportunity> => ({
      data: showOpportunity(call, ownOpportunity(call, call.query['opportunityId']).opportunityId),
    })),
    'GET /backend/opportunity/clues/': strict(ofOpportunity, (call): Body<ToolkitClue[]> => ({
      data: ownOpportunity(call, call.query['opportunityId']).clues.map(one => showClue(call, one)),
    })),
    'GET /backend/opportunity/track/': strict({...ofOpportunity, ...paged}, call =>
      listTracks(call, idsOf(ownOpportunity(call, call.query['opportunityId']).clues)),
    ),
    'GET /backend/opportunity/log/': strict({...ofOpportunity, ...paged}, call =>
      listFollowUps(call, idsOf(ownOpportunity(call, call.query['opportunityId']).clues)),
    ),
  }),
};
