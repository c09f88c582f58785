import type {Id} from '@library/core/id';
import {oncePerUser} from '@library/shared/data';
import {call, listIn, type OperationOptions} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {fetchEnum} from '../../api/enums';
import {leadChanged} from '../../changes';
import {settings} from '../../settings';

/** A lead: a store that a salesperson may win as a merchant. */
export type Lead = {
  readonly leadId: Id;
  readonly poiName?: string | null;
  readonly poiAddress?: string | null;
  readonly poiLongitude?: Id;
  readonly poiLatitude?: Id;
  readonly distance?: string;
  readonly poiCategoryName?: string;
  readonly sourceName?: string;
  readonly businessDistrictName?: string;
  readonly statusName?: string;
  readonly brandName?: string;
  readonly aggregatedTag?: {
    readonly tagId?: Id;
    readonly priority?: number;
    readonly fullTagName?: string;
  } | null;
  readonly createType?: number;
  /** The time at which the lead returns to the public sea, unless it has become a customer. */
  readonly protectionExpireTime?: string;
};
export type LeadPage = {readonly items?: readonly Lead[] | null; readonly total?: number};

export type LeadQuery = {
  pageNumber: number;
  pageSize: number;
  aggTagIds: readonly Id[];
  orderBy: {orderByField: string; order: 1 | 2};
  source?: Id | undefined;
  status?: Id | undefined;
  poiCategory?: readonly Id[];
  geoSearchReq?: {lat: number; lon: number};
  createTypeTag?: number;
  portalSignFlag?: boolean;
};

/** A brand or a business district, with its number of leads. */
export type LeadGroup = {
  readonly brandName?: string;
  readonly businessDistrict?: string;
  readonly count: number;
};
export type Category = {readonly name: string; readonly code: Id};
export type LeadTag = {readonly tagId: Id; readonly tagName: string};

const GET: OperationOptions = {method: 'GET'};
const leadsOf = (path: string) => localServices.operation<LeadQuery, LeadPage>(path);
const groupsOf = (path: string) => localServices.operation<Readonly<Record<string, Id>>>(path);

export const operations = {
  publicSea: leadsOf('/app/lead/publicSea'),
  privateSea: leadsOf('/app/lead/privateSea'),
  publicDistricts: groupsOf('/app/lead/publicSea/fuzzySearchBusinessDistrict'),
  privateDistricts: groupsOf('/app/lead/privateSea/fuzzySearchBusinessDistrict'),
  brands: groupsOf('/app/lead/fuzzySearchBrand'),
  claim: localServices.operation<{leadIds: readonly Id[]}>('/app/lead/bulkClaim', {changes: leadChanged}),
};

const tags = localServices.operation('/general/tags', GET);
const {id, name} = settings.leadTagFields;
const categories = localServices.operation<{code?: Id}, readonly Category[]>('/general/getPoiCategory', GET);

const optionsOf = (enumType: string) =>
  oncePerUser(async () =>
    (await fetchEnum(enumType))
      .filter(({code}) => Number(code) > 0)
      .map(({code, desc}) => ({value: code, label: desc})),
  );

/** The choices of the filters, for both seas and their searches. */
export const choices = {
  tags: oncePerUser(async () =>
    listIn(await call(tags, {}, {quiet: true})).map((tag: Readonly<Record<string, any>>): LeadTag => ({
      tagId: tag[id],
      tagName: tag[name],
    })),
  ),
  sources: optionsOf(settings.leadEnums.source),
  statuses: optionsOf(settings.leadEnums.status),
  categories: async (code?: Id) =>
    (await call(categories, code === undefined ? {} : {code}, {quiet: true})) ?? [],
};
