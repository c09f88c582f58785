import {readFile} from 'node:fs/promises';
import {type Answer, type Backend, type Call, portalEnvelope} from '../backend';
import {accounts} from '../world/costs';
import {casePictures, cases} from '../world/library';

type Search = {id: number; searchKey: string};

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

/** The latest searches of the person, newest first. */
function searchesOf({world, person}: Call) {
  const all = world.keep('searches', () => new Map<number, Search[]>());
  const own = all.get(person.id) ?? searchedBefore.map((searchKey, at) => ({id: at + 1, searchKey}));
  const write = (searches: Search[]) => void all.set(person.id, searches);
  return {own, write};
}

function remember(call: Call, searchKey: string) {
  const {own, write} = searchesOf(call);
  const id = 1 + Math.max(0, ...own.map(search => search.id));
  write([{id, searchKey}, ...own.filter(search => search.searchKey !== searchKey)]);
}

const suggestions = [
  ...new Set(accounts.flatMap(({company}) => [company.name, ...(company.group ? [company.group] : [])])),
  '晨光美妆投放案例',
  '远山汽车直播复盘',
];

const companyOf = (at: number, counts: object) => ({
  companyId: accounts[at]?.company.id,
  company_info: {company_name: accounts[at]?.company.name, ...counts},
});

const customers = ['审批通过', '审批中', '已冻结', '未提交审批', '待补充'].map((status, at) => ({
  customerId: accounts[at]?.id,
  name: `${accounts[at]?.company.name}旗舰店`,
  status,
}));

/** One search over everything, and what each person has searched for. It stands with the portal. */
export const search: Backend = {
  name: 'search',
  roots: ['/prod/portal/app_portal/backend', '/test/portal/app_portal/backend'],
  settings: {
    customerDataHost: '{pages}',
  },
  needs: 'session',
  ...portalEnvelope,
  routes: {
    'GET /search': call => {
      const {channel, keywords = '', page, size} = call.query;
      if (Number(page) === 0) remember(call, keywords);
      if (channel !== 'CANTLE') return {};
      const found = cases.filter(({title}) => title.includes(keywords));
      const end = (Number(page) + 1) * Number(size);
      const data = found.slice(end - Number(size), end);
      return {cantleData: {code: 0, data, hasMore: end < found.length, total: found.length}};
    },
    'GET /search/suggest': ({query: {query = ''}}) =>
      suggestions
        .filter(text => query !== '' && text.includes(query))
        .map(text => text.replace(query, () => `<em>${query}</em>`)),
    'GET /search/history': call => searchesOf(call).own,
    'GET /search/history/delete': call => {
      const {isAllDelete, id} = call.query;
      const {own, write} = searchesOf(call);
      write(isAllDelete === '1' ? [] : own.filter(one => one.id !== Number(id)));
    },
    'GET /search/history/customers': () => customers,
    'GET /search/history/companies': () => [
      companyOf(0, {direct_cus_num: 3, virtual_cus_num: 0, other_num: 2}),
      companyOf(2, {direct_cus_num: 12, agent_num: 1}),
      companyOf(3, {direct_cus_num: 1}),
    ],
  },
};

/** Players ask for parts of a film. */
const showFilm: Answer = async ({headers}) => {
  const film = await readFile('sandbox/world/film.webm');
  const from = Number(/^bytes=(\d+)-/.exec(headers['range'] ?? '')?.[1] ?? 0);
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
  settings: {caseImages: '/prod/images/origin/'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /film.webm': showFilm,
    ...Object.fromEntries(
      Object.entries(casePictures).map(([name, svg]) => [
        `GET /origin/${name}`,
        () => new Response(svg, {headers: {'Content-Type': 'image/svg+xml'}}),
      ]),
    ),
  },
};
