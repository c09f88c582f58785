/*
 * Answers the portal's search with its history and its lists of companies, and serves the pictures
 * and the film of ad cases through a second backend that needs no session. The first page of a
 * search goes into the person's history, which the history routes read and shorten. Opening a
 * company puts it at the head of a short list that latestCompanies shows with its customers. Both
 * lists are kept per person in the world and start from sample data until the first write.
 */
import {readFile} from 'node:fs/promises';
import type {CompanyCustomerRow} from '../../apps/ostrel_biz_app/pages/CustomerDetail/companyApi';
import type {
  FrequentCompanyItem,
  RecentCustomerItem,
  searchApi,
  SearchHistoryItem,
} from '../../apps/ostrel_biz_app/pages/OstrelSearch/searchApi';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  type Call,
  type Kind,
  portalEnvelope,
  Refusal,
  strict,
} from '../backend';
import {cutPage} from '../cut';
import {companyName} from '../kinds/business';
import * as values from '../kinds/values';
import {companies, type Company, findCompany} from '../world/companies';
import {type Customer, customersOfCompany, customersSeenBy, ownerOf} from '../world/customers';
import {dayOf} from '../world/dates';
import {findDepartment} from '../world/departments';
import {casePictures, cases} from '../world/library';

/**
 * Everybody's history until the first write. The newest comes first, and the ids follow the
 * position, from 1 to 12.
 */
const searchedBefore = [
  '晨光',
  '远山汽车',
  '618 大促投放指南',
  '味来食品',
  '直播话术',
  '小店通',
  '美妆行业新品上市案例合集',
  '星火服务',
  '人群包',
  '素材规范',
  '开户流程',
  '返点政策',
];

/** A person's latest searches, the newest first. */
function searchesOf({world, person}: Call) {
  const all = world.keep('searches', () => new Map<number, SearchHistoryItem[]>());
  // Must be ?? and a stored list: a person who has deleted everything has an empty list, and the
  // samples must not come back for him.
  const own =
    all.get(person.id) ?? searchedBefore.map((searchKey, at): SearchHistoryItem => ({id: at + 1, searchKey}));
  // Replaces the whole list. Reading alone stores nothing, so the samples are copied into a
  // person's own list only with the first change.
  const write = (searches: SearchHistoryItem[]) => void all.set(person.id, searches);
  return {own, write};
}

function remember(call: Call, searchKey: string) {
  const {own, write} = searchesOf(call);
  // One more than the highest id in use, so the first search after the 12 samples gets 13. The 0
  // makes an emptied list start at 1 again.
  const id = 1 + Math.max(0, ...own.map(search => search.id));
  // A repeated word moves to the top under its new id and does not appear twice.
  write([{id, searchKey}, ...own.filter(search => search.searchKey !== searchKey)]);
}

/**
 * The set drops repetitions, as several companies may belong to one group.
 */
const suggestions = [
  ...new Set(companies.slice(0, 6).flatMap(({name, group}) => [name, ...(group ? [group] : [])])),
  '晨光美妆投放案例',
  '远山汽车直播复盘',
];

/**
 * Only a selection: the customers are sorted by id afterwards, so the order of this list has no
 * effect.
 */
const latest = [60001, 60101, 60102, 60103, 60104];

/** The latest customers, as far as the caller may see them. */
const latestCustomers = ({world, person}: Call) =>
  customersSeenBy(world, person)
    .filter(({id}) => latest.includes(id))
    .toSorted((one, other) => one.id - other.id)
    .map(({id, name, status}): RecentCustomerItem => ({customerId: id, name, status}));

const opened = ({world}: Call) => world.keep('opened companies', () => new Map<number, readonly Company[]>());

/**
 * The companies that the person has opened, the latest first. Before that, the first companies of the person's
 * customers.
 */
function openedBy(call: Call): readonly Company[] {
  // Companies are compared as objects, not by id, so the customers have to refer to the very
  // objects in companies.
  const known = new Set(customersSeenBy(call.world, call.person).map(({company}) => company));
  return opened(call).get(call.person.id) ?? companies.filter(company => known.has(company)).slice(0, 4);
}

/** The id of the company whose name another field has. */
const companyNamed =
  (nameField: string): Kind =>
  (id, _call, beside) =>
    findCompany(id)?.name === beside[nameField];

function noteOpened(call: Call) {
  const company = findCompany(call.query['companyId']);
  if (!company) throw new Refusal(404, '公司不存在');
  // The list before the first opening counts as well and fills the places behind the new company.
  // Removing the company here keeps it from appearing twice.
  const others = openedBy(call).filter(one => one !== company);
  // With A, B, C and D in the list, opening C gives C, A, B, D, and opening E gives E, A, B, C.
  opened(call).set(call.person.id, [company, ...others].slice(0, 4));
}

/**
 * Keyed by the category as the query writes it. The computed key -1 becomes the text "-1", like
 * all keys of objects.
 */
const kindsOfCustomers: Readonly<Record<string, Customer['kind']>> = {
  1: 'direct',
  4: 'virtual',
  2: 'agent',
  [-1]: 'other',
};

const customersByKind = ({world, person, query}: Call) => {
  const company = companies.find(({name}) => name === query['companyName']);
  const kind = kindsOfCustomers[query['category'] ?? ''];
  // Refuses an unknown company or category. A known company without customers of the wanted kind
  // passes and gets an empty page.
  if (!company || !kind) throw new Refusal(-113, '该公司暂无客户信息');
  // The page is cut first, so owners and departments are looked up only for the rows that are
  // sent.
  return cutPage(customersOfCompany(world, company.id, kind), query['page'], query['size']).map(
    (customer): CompanyCustomerRow => {
      const owner = ownerOf(customer);
      // The owner, his department or its entry may be missing. Each case ends in a falsy value,
      // which becomes an empty name below.
      const department = owner?.department && findDepartment(owner.department)?.name;
      return {
        id: customer.id,
        typeAndWhiteListAndTags: {
          type: [customer.type],
          customerTags: [customer.tag],
          saleInfo: {name: owner?.name ?? '', departmentName: department || ''},
        },
        businessCategorys: customer.type === '品牌直客' ? '品牌' : '竞价',
        industrys: company.industry.name,
        bindAdvertiser: customer.isBound,
        crmAuth: customer.ownerId === person.id ? 1 : 0,
        status: customer.status,
        agentCategory: customer.kind === 'agent' ? '综合代理' : '',
        salesId: customer.ownerId,
        createDate: dayOf(customer.createdAt),
      };
    },
  );
};

/** The latest companies with their numbers of customers. A number of 0 is left out. */
const latestCompanies = (call: Call) =>
  openedBy(call).map(({id, name}): FrequentCompanyItem => {
    // Undefined and not 0, because JSON leaves out members that are undefined.
    const count = (kind: Customer['kind']) => customersOfCompany(call.world, id, kind).length || undefined;
    return {
      companyId: id,
      company_info: {
        company_name: name,
        direct_cus_num: count('direct'),
        virtual_cus_num: count('virtual'),
        agent_num: count('agent'),
        other_num: count('other'),
      },
    };
  });

/** The search over everything, and each person's latest searches. These routes belong to the portal. */
export const search: Backend = {
  name: 'search',
  roots: ['/prod/portal/app_portal/backend', '/test/portal/app_portal/backend'],
  settings: {
    customerDataHost: '{pages}',
  },
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  routes: {
    'GET /search': strict(
      {channel: ['CANTLE'], page: values.count, size: values.page, keywords: 'any'},
      (call): AnswerTo<typeof searchApi.cases> => {
        const {channel, keywords = '', page, size} = call.query;
        // Pages start at 0. Only the first one is remembered, or each further page of results
        // would write the history again.
        if (Number(page) === 0) remember(call, keywords);
        if (channel !== 'CANTLE') return {};
        // A plain search in the titles, in which an empty word matches every case.
        const found = cases.filter(({title}) => title.includes(keywords));
        // The end is exclusive. With 25 hits and a size of 10, page 1 ends at 20 and has more;
        // page 2 ends at 30, holds the last 5 and has no more.
        const end = (Number(page) + 1) * Number(size);
        const data = found.slice(end - Number(size), end);
        return {cantleData: {code: 0, data, hasMore: end < found.length, total: found.length}};
      },
    ),
    'GET /search/suggest': strict({query: 'any'}, ({query: {query = ''}}) =>
      suggestions
        .filter(text => query !== '' && text.includes(query))
        .map(text => text.replace(query, () => `<em>${query}</em>`)),
    ),
    'GET /search/history': strict({}, call => searchesOf(call).own),
    'GET /search/history/delete': strict({id: values.count, isAllDelete: [0, 1]}, call => {
      const {isAllDelete, id} = call.query;
      const {own, write} = searchesOf(call);
      // The flag is compared as text, since it comes from the query. Deleting all stores an empty
      // list and does not remove the entry, which keeps the samples away.
      write(isAllDelete === '1' ? [] : own.filter(one => one.id !== Number(id)));
    }),
    'GET /search/history/customers': strict({}, latestCustomers),
    'GET /search/history/companies': strict({}, latestCompanies),
    'GET /search/company/latest': strict({companyId: companyNamed('companyName'), companyName}, noteOpened),
    'GET /search/company/customers': strict(
      {companyName, category: [1, 4, 2, -1], page: values.page, size: [10]},
      customersByKind,
    ),
  },
};

/** Pages with pictures of another origin can't be captured without this header. */
const anyOrigin = {'Access-Control-Allow-Origin': '*'};

/** Players ask for parts of a film. */
const showFilm: Answer = async ({headers}) => {
  // The path is relative to the folder in which the process was started.
  const film = await readFile('sandbox/world/film.webm');
  // Only the start of the wanted part is read, and the answer runs from there to the end of the
  // film. Without the header it starts at 0.
  const from = Number(/^bytes=(\d+)-/.exec(headers['range'] ?? '')?.[1] ?? 0);
  // The last position in Content-Range is inclusive, hence the length less 1: from 200 in a film
  // of 1000 bytes, the header says 200-999/1000.
  return new Response(film.subarray(from), {
    status: 206,
    headers: {
      'Content-Type': 'video/webm',
      'Content-Range': `bytes ${from}-${film.length - 1}/${film.length}`,
    },
  });
};

/** The pictures and the film of the ad cases, for everybody. */
export const images: Backend = {
  name: 'images',
  roots: ['/prod/images'],
  settings: {caseImages: '/prod/images/origin/', renderedImages: '/prod/images/rendered/?uri='},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /film.webm': showFilm,
    // "<a picture's address>~<how it is cut>.png"
    'GET /rendered/': ({query: {uri = ''}}) =>
      new Response(null, {status: 302, headers: {...anyOrigin, Location: uri.replace(/~[^~]*$/, '')}}),
    ...Object.fromEntries(
      Object.entries(casePictures).map(([name, svg]) => [
        `GET /origin/${name}`,
        () => new Response(svg, {headers: {'Content-Type': 'image/svg+xml', ...anyOrigin}}),
      ]),
    ),
  },
};
