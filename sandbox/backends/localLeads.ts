import {localStaffOnly} from './localRights';
import {customerTagOptions} from '../world/localCustomers';
import {distanceBetween} from '../../platform/geo/distance';
import {type Answer, type Backend, type Call, portalEnvelope, Refusal, strict} from '../backend';
import {cutPage, isAmong} from '../cut';
import {
  claimLead,
  type Lead,
  leadCategories,
  leadsIn,
  leadSources,
  leadStatuses,
  leadTags,
} from '../world/leads';

type Sea = 'publicSea' | 'privateSea';
type Named = 'poiName' | 'brandName' | 'businessDistrictName';

const leadsOf = ({world, person}: Call, sea: Sea) =>
  leadsIn(world).filter(({owner}) => owner === (sea === 'publicSea' ? undefined : person.id));

const statusOf = ({isWon, owner}: Lead) => (isWon ? 3 : owner === undefined ? 1 : 2);

const orders: Readonly<Record<string, (lead: Lead) => number>> = {
  modifyTime: ({modifyDay}) => Date.parse(modifyDay),
  claimTime: ({claimTime}) => claimTime,
  protectionExpireTime: ({expiry}) => Date.parse(expiry),
};

const writeDistance = (metres: number) =>
  metres < 1000 ? `${Math.round(metres)}m` : `${(metres / 1000).toFixed(1)}km`;

const list =
  (sea: Sea): Answer =>
  call => {
    const {pageNumber, pageSize, orderBy, geoSearchReq, ...asked} = call.body ?? {};
    const {aggTagIds, source, status, poiCategory, createTypeTag, keyword = ''} = asked;
    const from = geoSearchReq && {latitude: geoSearchReq.lat, longitude: geoSearchReq.lon};
    const metresTo = ({poiLatitude: latitude, poiLongitude: longitude}: Lead) =>
      from ? distanceBetween(from, {latitude, longitude}) : 0;
    const names: readonly Named[] = ['poiName', 'brandName', 'businessDistrictName'];
    const sign = orderBy?.order === 2 ? -1 : 1;
    const valueOf = orders[orderBy?.orderByField] ?? metresTo;
    const found = leadsOf(call, sea)
      .filter(
        lead =>
          isAmong(aggTagIds, lead.tagId) &&
          isAmong(source, lead.source) &&
          isAmong(status, statusOf(lead)) &&
          isAmong(poiCategory, lead.categoryCode) &&
          isAmong(createTypeTag, lead.createType) &&
          names.some(name => lead[name].includes(keyword)) &&
          names.every(name => lead[name].includes(asked[name] ?? '')),
      )
      .toSorted((one, other) => sign * (valueOf(one) - valueOf(other)));
    const items = cutPage(found, pageNumber, pageSize).map(lead => {
      const tag = leadTags.find(({tagId}) => tagId === lead.tagId);
      const finer = leadCategories.flatMap(kind => kind.finer);
      return {
        leadId: lead.leadId,
        poiName: lead.poiName,
        poiAddress: lead.poiAddress,
        poiLatitude: lead.poiLatitude,
        poiLongitude: lead.poiLongitude,
        distance: from ? writeDistance(metresTo(lead)) : '',
        poiCategoryName: finer.find(({code}) => code === lead.categoryCode)?.name,
        sourceName: leadSources[lead.source as keyof typeof leadSources],
        businessDistrictName: lead.businessDistrictName,
        statusName: leadStatuses[statusOf(lead)],
        brandName: lead.brandName,
        aggregatedTag: tag && {tagId: tag.tagId, priority: tag.priority, fullTagName: tag.tagName},
        createType: lead.createType,
        ...(lead.expiry && {protectionExpireTime: `${lead.expiry} 23:59:59`}),
      };
    });
    return {total: found.length, items};
  };

const listFields = {
  pageNumber: 'any',
  pageSize: [30],
  aggTagIds: leadTags.map(({tagId}) => tagId),
  orderBy: 'any',
  source: Object.keys(leadSources),
  status: Object.keys(leadStatuses),
  poiCategory: leadCategories.flatMap(({finer}) => finer.map(({code}) => code)),
  geoSearchReq: 'any',
  createTypeTag: [2],
  keyword: 'any',
  poiName: 'any',
  brandName: 'any',
  businessDistrictName: 'any',
} as const;

/** The names that contain the keyword, with their numbers of leads. */
function countBy(leads: readonly Lead[], field: Named, keyword: string) {
  const names = leads.map(lead => lead[field]).filter(name => name.includes(keyword) && name !== '');
  return [...new Set(names)].map(name => ({name, count: names.filter(one => one === name).length}));
}

const findDistricts =
  (sea: Sea): Answer =>
  call =>
    countBy(leadsOf(call, sea), 'businessDistrictName', String(call.body?.keyword ?? ''));

const write = (texts: Readonly<Record<number, string>>) =>
  Object.entries(texts).map(([code, desc]) => ({code: Number(code), desc}));

const enums: Readonly<Record<string, readonly {code: number; desc: string}[]>> = {
  lead_source: write(leadSources),
  lead_status: write(leadStatuses),
  customer_tag: customerTagOptions,
};

/** Leads: stores that the local-services staff may win as customers. */
export const localLeads: Backend = {
  name: 'localLeads',
  roots: ['/prod/life/apps/locallife/backend', '/test/life/apps/locallife/backend'],
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  routes: localStaffOnly({
    'POST /app/lead/publicSea': strict(listFields, list('publicSea')),
    'POST /app/lead/privateSea': strict({...listFields, portalSignFlag: ['true']}, list('privateSea')),
    'POST /app/lead/publicSea/fuzzySearchBusinessDistrict': findDistricts('publicSea'),
    'POST /app/lead/privateSea/fuzzySearchBusinessDistrict': findDistricts('privateSea'),
    'POST /app/lead/fuzzySearchBrand': call => {
      const {keyword, type} = call.body ?? {};
      return countBy(
        leadsOf(call, type === 2 ? 'privateSea' : 'publicSea'),
        'brandName',
        String(keyword ?? ''),
      );
    },
    'POST /app/lead/bulkClaim': strict({leadIds: 'any'}, ({body, world, person}) => {
      const isClaimed = (body?.leadIds ?? []).map((id: unknown) => claimLead(world, id, person.id));
      if (!isClaimed.includes(true)) throw new Refusal(4001, '该线索已被认领');
    }),
    'GET /general/tags': strict({}, () => leadTags.map(({tagId, tagName}) => ({tagId, tagName}))),
    'GET /general/getPoiCategory': strict({code: 'any'}, ({query}) => {
      const kinds = query['code']
        ? (leadCategories.find(({code}) => code === query['code'])?.finer ?? [])
        : leadCategories;
      return kinds.map(({name, code}) => ({name, code}));
    }),
    'GET /general/enums': strict({enumType: Object.keys(enums)}, ({query}) => {
      const type = query['enumType'] ?? '';
      return {enumMap: {[type]: enums[type] ?? []}};
    }),
  }),
};
