import type {UpgradeInfo} from '@library/common/services/versionChecker';
import type {CommonToolsConfig, HomeLayoutItem, HomePageLayout} from '@library/common/session';
import type {
  ConfigurableCardItem,
  ConfigurableViewConfig,
  ConfigurableViewProps,
} from '@library/components/ConfigurableView';
import type {ObrelCarouselProps} from '@library/components/obrel';
import type {CommonToolsProps} from '@library/modules/HomePage/components/CommonTools';
import type {HomePageHeaderProps} from '@library/modules/HomePage/components/HomePageHeader';
import type {HomeSearchBarProps} from '@library/modules/HomePage/components/HomeSearchBar';
import type {DeviceTrust} from '@library/modules/HomePage/device';
import type {CustomComponentConfig} from '../../apps/ostrel_biz_app/pages/CustomComponentPage/cardSettings';
import {type Answer, type Backend, type Call, type Kind, portalEnvelope, Refusal, strict} from '../backend';
import {isOneOf, seenDepartment, seenPerson} from '../kinds/business';
import type {World} from '../world';
import {departmentChain} from '../world/departments';
import {devicesOf, isPhoneTrusted, saveDevice, trustAllPhones} from '../world/devices';
import {cardIds, fixedCardsOf, homeCardsOf} from '../world/homeCards';
import {findPerson, type Person} from '../world/people';
import {asShown, ownToolsOf, toolGroupsFor} from '../world/tools';
import {checkView, mayView} from './scope';

const INDUSTRY = 120293;

const own = (
  code: string,
  name: string,
  props: HomeLayoutItem['props'],
  stickyTop?: boolean,
): HomeLayoutItem => ({name, code, appKey: 'ostrel_app', props, stickyTop});

const searchBar = (props: HomeSearchBarProps) => own('search_bar', '搜索', props, true);
const pageHeader = (props: HomePageHeaderProps) => own('homepage_header', '头部', props, true);
const banner = (props: ObrelCarouselProps) => own('banner', '轮播', props);
const toolBar = (props: CommonToolsProps) => own('common_tool', '常用工具', props);
const cards = (props: ConfigurableViewProps) => own('configurable_view', '卡片', props);

/** The parts of the home page, by layout. */
const layouts: Record<Person['layout'], readonly HomeLayoutItem[]> = {
  common: [
    searchBar({popupMenuCodes: ['scan', 'customerReport', 'customHomeCard']}),
    toolBar({layout: 'default'}),
    cards({moduleId: 50}),
  ],
  front_line: [
    pageHeader({showBanner: true}),
    banner({assetId: '99'}),
    toolBar({layout: 'default'}),
    cards({moduleId: 50}),
  ],
  channel: [
    pageHeader({isChannel: true, prmSwitchText: '切换至行业', prmSwitchParams: {deptId: INDUSTRY}}),
    toolBar({layout: 'default'}),
    cards({moduleId: 100}),
  ],
  local: [
    searchBar({popupMenuCodes: ['scan', 'opportunityCreate', 'customHomeCard']}),
    toolBar({layout: 'default'}),
    cards({moduleId: 50}),
  ],
};

const checkScope = (call: Call) =>
  checkView(call, {dept_id: call.query['deptId'], sales_id: call.query['salesId']});

/** Between 4 and 14 different tools among those that the user is offered. */
const toolChoice: Kind = ({list}: {list: readonly {id: number}[]}, {person}) => {
  const offered = toolGroupsFor(person).flatMap(group => group.list);
  const isWhole = new Set(list.map(({id}) => id)).size === list.length;
  return isWhole && list.length >= 4 && list.length <= 14 && list.every(({id}) => isOneOf(offered, id));
};

/** A card, which the list names once. Those that aren't shown come last. */
const shownCard: Kind = ({id, order, show}, _call, {componentList}) => {
  const others: readonly {id: number; order: number; show: boolean}[] = componentList;
  return (
    cardIds.includes(id) &&
    others.filter(other => other.id === id || other.order === order).length === 1 &&
    (show || others.every(other => !other.show || other.order < order))
  );
};

const ownDevice: Kind = (id, call) => devicesOf(call).has(String(id));

const ofScope = {deptId: seenDepartment, salesId: seenPerson};
const AREAS = [50, 100];

/** The cards of the page that `moduleId` names. */
const cardsFor = ({person, query}: Call) => homeCardsOf(person, query['moduleId'], query['deptId']);

type CardChoice = readonly {id: number; show: boolean}[];

const cardChoices = (world: World) => world.keep('card choices', () => new Map<string, CardChoice>());
const cardArea = (person: Person, moduleId: unknown) => `${person.id}/${moduleId}`;

/** The cards as the user has arranged them. Cards that have come since then stand at their default places. */
function ownCards(call: Call) {
  const {world, person, query} = call;
  const choice = cardChoices(world).get(cardArea(person, query['moduleId'])) ?? [];
  const all = cardsFor(call);
  const chosen = choice.flatMap(({id, show}) =>
    all.filter(card => card.id === id).map((card): ConfigurableCardItem => ({...card, show})),
  );
  const arranged = all.map((card): ConfigurableCardItem => {
    const isChosen = choice.some(({id}) => id === card.id);
    return (isChosen && chosen.shift()) || {...card, show: true};
  });
  return [...arranged.filter(({show}) => show), ...arranged.filter(({show}) => !show)].map(
    (card, at): ConfigurableCardItem => ({
      ...card,
      order: at + 1,
    }),
  );
}

const saveCards: Answer = ({world, person, body}) => {
  if (!Array.isArray(body?.componentList)) throw new Refusal(400, '缺少卡片列表');
  cardChoices(world).set(cardArea(person, body.moduleId), body.componentList);
};

const header = (...names: readonly string[]) => names.map(name => `homepage_header_${name}`);

/** The rights to the buttons at the top of the home page, by layout. */
const rights: Record<Person['layout'], readonly string[]> = {
  common: header('search', 'scan', 'message', 'add_button'),
  front_line: header('department_picker', 'search', 'scan', 'message', 'custom_home_card'),
  // The department picker of this layout stands above the cards, not at the top.
  channel: header('prm_switch', 'search', 'message'),
  local: header('search', 'scan', 'message', 'add_button'),
};

/** A leader of the channel business may switch to the industry's layout, which all its departments and people have. */
function versionFor({person, query: {deptId, salesId}}: Call): Person['layout'] {
  const department = deptId ? Number(deptId) : findPerson(salesId)?.department;
  const isIndustry = departmentChain(department).includes(INDUSTRY);
  return person.layout === 'channel' && isIndustry ? 'common' : person.layout;
}

const layout = (call: Call): HomePageLayout => {
  checkScope(call);
  const version = versionFor(call);
  const authCodes = mayView(call.person, {dept_id: INDUSTRY})
    ? rights[version]
    : rights[version].filter(right => right !== 'homepage_header_prm_switch');
  return {version, authCodes, componentList: layouts[version]};
};

const chosenTools = (world: World) => world.keep('chosen tools', () => new Map<number, readonly number[]>());

const toolsOf = ({person, world}: Call): CommonToolsConfig => ({
  allCommonTool: toolGroupsFor(person),
  customCommonTool: {
    title: '我的常用',
    max: 14,
    min: 4,
    list: ownToolsOf(person, chosenTools(world).get(person.id)),
  },
});

const saveTools: Answer = ({world, person, body}) => {
  const list: {id: number}[] = body?.customCommonTool?.list;
  if (!Array.isArray(list)) throw new Refusal(400, '缺少工具列表');
  chosenTools(world).set(
    person.id,
    list.map(({id}) => id),
  );
};

const markOf = ({person}: Call) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="180" height="120"><text x="20" y="70" font-size="14" fill="#000" opacity="0.006">${person.id}</text></svg>`,
  )}`;

/** The newest version of the app; none is newer than the installed one until a developer or a test says so. */
const newestVersion = (world: World) => world.keep('version', () => ({info: {} as UpgradeInfo}));

/** Whether the home page has cards. Tests of other pages turn them off. */
const homeCards = (world: World) => world.keep('home cards', () => ({shown: true}));

/** The portal's routes for the home page. */
export const home: Backend = {
  name: 'home',
  roots: ['/prod/portal', '/test/portal'],
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  routes: {
    'GET /home/layout': strict(ofScope, layout),
    'GET /home/tools': strict({}, toolsOf),
    'POST /home/tools': strict({customCommonTool: toolChoice}, saveTools),
    'GET /auditor/home/tools': strict({}, ({person}): CommonToolsConfig => {
      const groups = toolGroupsFor(person).slice(1);
      return {
        allCommonTool: groups,
        customCommonTool: {title: '我的常用', list: asShown(groups[0]?.list.slice(0, 3) ?? [])},
      };
    }),
    'GET /home/components': strict({...ofScope, moduleId: AREAS}, (call): ConfigurableViewConfig => {
      checkScope(call);
      const {moduleId} = call.query;
      const fixed = fixedCardsOf(moduleId);
      return {
        id: Number(moduleId),
        name: '首页',
        components: homeCards(call.world).shown ? [...fixed, ...ownCards(call).filter(({show}) => show)] : [],
        editConfig: {show: fixed.length === 0},
      };
    }),
    'GET /app_portal/backend/user/card_settings': strict(
      {...ofScope, moduleId: AREAS},
      (call): CustomComponentConfig => {
        checkScope(call);
        return {
          employeeConfig: ownCards(call),
          defaultConfig: cardsFor(call).map((card): ConfigurableCardItem => ({...card, show: true})),
        };
      },
    ),
    'POST /app_portal/backend/user/card_settings/save': strict(
      {moduleId: AREAS, componentList: shownCard},
      saveCards,
    ),
    'GET /device/is_trusted': strict({}, (call): DeviceTrust => ({isTrusted: isPhoneTrusted(call)})),
    'POST /device/upsert': strict(
      {
        deviceId: ownDevice,
        deviceName: 'any',
        deviceType: 'any',
        devicePlatform: 'any',
        isTrusted: [true, false],
      },
      saveDevice,
    ),
    'GET /device/list': strict({}, call => [...devicesOf(call).values()]),
    'GET /bff/version/latest': strict(
      {version: 'any', platform: ['android', 'ios']},
      ({world}) => newestVersion(world).info,
    ),
    'GET /watermark/image': markOf,
    'GET /watermark/font': () => 'Noto Sans SC',
    'GET /installer.apk': {needs: 'nothing', answer: () => new Response(new Uint8Array(200_000))},
  },
  orders: {
    /** Makes every phone a trusted one, so that the app doesn't ask the user about it. */
    'POST /trust': trustAllPhones,
    // {"shown": false}
    'POST /cards': ({body, world}) => void Object.assign(homeCards(world), body),
    // {"platform_uniq_version": "4.0.0", "update_mode": "optional", "desc_info": "[\\"…\\"]"}
    'POST /version': ({body, world}) => {
      const told: UpgradeInfo = body;
      newestVersion(world).info = {download_url: '/prod/portal/installer.apk', size: 200_000, id: 1, ...told};
    },
  },
};
