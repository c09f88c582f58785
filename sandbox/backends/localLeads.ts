import type {EnumAnswer, EnumItem} from '../../apps/local_life_innovation/api/enums';
import type {
  Category,
  Lead as LeadRow,
  LeadGroup,
  LeadPage,
  LeadTag,
} from '../../apps/local_life_innovation/pages/ClueManagement/api';
import {localStaffOnly} from './localRights';
import {customerTagOptions} from '../world/localCustomers';
import {distanceBetween} from '../../platform/geo/distance';
import {type Backend, type Call, portalEnvelope, Refusal, strict} from '../backend';
import {cutPage, isAmong} from '../cut';
import {demand, leadCategory, someLead} from '../kinds/localCustomers';
import {latitude, longitude, page, record} from '../kinds/values';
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

const statusOf = ({isWon, owner}: Lead) => (isWon ? 23 : owner === undefined ? 21 : 22);

const orders: Readonly<Record<string, (lead: Lead) => number>> = {
  modifyTime: ({modifyDay}) => Date.parse(modifyDay),
  claimTime: ({claimTime}) => claimTime,
  protectionExpireTime: ({expiry}) => Date.parse(expiry),
};

const writeDistance = (metres: number) =>
  metres < 1000 ? `${Math.round(metres)}m` : `${(metres / 1000).toFixed(1)}km`;

const list =
  (sea: Sea) =>
  (call: Call): LeadPage => {
    const {pageNumber, pageSize, orderBy, geoSearchReq, ...asked} = call.body ?? {};
    const {aggTagIds, source, status, poiCategory, createTypeTag, keyword = ''} = asked;
    const from = geoSearchReq && {latitude: geoSearchReq.lat, longitude: geoSearchReq.lon};
    const metresTo = (lead: Lead) =>
      from ? distanceBetween(from, {latitude: lead.poiLatitude, longitude: lead.poiLongitude}) : 0;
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
    const items = cutPage(found, pageNumber, pageSize).map((lead): LeadRow => {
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
        protectionExpireTime: lead.expiry ? `${lead.expiry} 23:59:59` : undefined,
      };
    });
    return {total: found.length, items};
  };

const listFields = (fields: readonly string[]) => ({
  pageNumber: page,
  pageSize: [30],
  aggTagIds: leadTags.map(({tagId}) => tagId),
  orderBy: record({orderByField: ['location', ...fields], order: [1, 2]}),
  source: Object.keys(leadSources),
  status: Object.keys(leadStatuses),
  poiCategory: leadCategories.flatMap(({finer}) => finer.map(({code}) => code)),
  geoSearchReq: record({lat: latitude, lon: longitude}),
  createTypeTag: [2],
  keyword: 'any' as const,
  poiName: 'any' as const,
  brandName: 'any' as const,
  businessDistrictName: 'any' as const,
});

/** The names that contain the keyword, with their numbers of leads. */
function countBy(leads: readonly Lead[], field: Named, keyword: unknown = '') {
  const names = leads.map(lead => lead[field]).filter(name => name.includes(String(keyword)) && name !== '');
  return [...new Set(names)].map(name => ({name, count: names.filter(one => one === name).length}));
}

const findDistricts = (sea: Sea) =>
  strict({keyword: 'any'}, call =>
    countBy(leadsOf(call, sea), 'businessDistrictName', call.body?.keyword).map(
      ({name, count}): LeadGroup => ({businessDistrict: name, count}),
    ),
  );

const write = (texts: Readonly<Record<number, string>>) =>
  Object.entries(texts).map(([code, desc]): EnumItem => ({code: Number(code), desc}));

const enums: Readonly<Record<string, readonly EnumItem[]>> = {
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
    'POST /app/lead/publicSea': strict(listFields(['modifyTime']), list('publicSea')),
    'POST /app/lead/privateSea': strict(
      {...listFields(['claimTime', 'protectionExpireTime']), portalSignFlag: [true]},
      list('privateSea'),
    ),
    'POST /app/lead/publicSea/fuzzySearchBusinessDistrict': findDistricts('publicSea'),
    'POST /app/lead/privateSea/fuzzySearchBusinessDistrict': findDistricts('privateSea'),
    'POST /app/lead/fuzzySearchBrand': strict({keyword: 'any', type: [1, 2]}, call => {
      const {keyword, type} = call.body ?? {};
      return countBy(leadsOf(call, type === 2 ? 'privateSea' : 'publicSea'), 'brandName', keyword).map(
        ({name, count}): LeadGroup => ({brandName: name, count}),
      );
    }),
    'POST /app/lead/bulkClaim': strict({leadIds: someLead}, ({body, world, person}) => {
      demand(body?.leadIds?.length, 'No leads');
      const isClaimed = (body?.leadIds ?? []).map((id: unknown) => claimLead(world, id, person.id));
      if (!isClaimed.includes(true)) throw new Refusal(4001, '该线索已被认领');
    }),
    'GET /general/tags': strict({}, () => leadTags.map(({tagId, tagName}): LeadTag => ({tagId, tagName}))),
    'GET /general/getPoiCategory': strict({code: leadCategory}, ({query}) => {
      const kinds = query['code']
        ? (leadCategories.find(({code}) => code === query['code'])?.finer ?? [])
        : leadCategories;
      return kinds.map(({name, code}): Category => ({name, code}));
    }),
    'GET /general/enums': strict({enumType: Object.keys(enums)}, ({query}): EnumAnswer => {
      const type = query['enumType'] ?? '';
      return {enumMap: {[type]: enums[type] ?? []}};
    }),
  }),
};
