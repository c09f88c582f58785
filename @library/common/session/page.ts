import {latest} from '@library/core/latest';
import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {fetchCaller, listOf, withoutAbsent} from '../http';
import {GET_HOME_PAGE_LAYOUT, SIGNIN_PAGE_CONFIG} from '../http/paths';
import {defaultHomePageLayout} from './defaults';
import {getAppFooterConfig} from './footer';
import {getHomePageDepartmentStorageKey} from './rules';
import {getObjectItem, rememberObject} from './storage';
import type {
  AuthorityNode,
  CommonToolsConfig,
  FooterItem,
  HomeLayoutScope,
  HomePageLayout,
  ToolGroup,
  UserInfo,
} from './types';

/** Departments are changed quickly: only the newest one's layout counts. */
const layouts = latest();

const pageConfigPaths = {signin: SIGNIN_PAGE_CONFIG};

const TOOLS_IN_STORAGE = 'COMMON_TOOLS';

const groupFrom = (group: Partial<ToolGroup> | null | undefined): ToolGroup => ({
  title: '',
  ...group,
  list: listOf(group?.list),
});

/** Whatever the back end has left out is empty. */
const toolsFrom = ({allCommonTool, customCommonTool}: Partial<CommonToolsConfig>): CommonToolsConfig => ({
  allCommonTool: listOf<ToolGroup>(allCommonTool).map(group => groupFrom(group)),
  customCommonTool: groupFrom(customCommonTool),
});
const noTools = toolsFrom({});

/** Cards have values for what they aren't told, which an empty one would hide. */
const layoutFrom = ({componentList, ...layout}: HomePageLayout): HomePageLayout => ({
  ...(withoutAbsent(layout) as typeof layout),
  componentList: componentList.map(item => ({...item, props: withoutAbsent(item.props ?? {})})),
});

/** What the host's frame and home page are made of for the signed-in user. */
class PageConfiguration {
  private layout = defaultHomePageLayout;
  /** A micro-app may put a getter of its own before this: read the tools through that. */
  commonToolConfigsV2 = noTools;
  /** Asked for before it was known who comes. */
  private ahead: {scope: HomeLayoutScope; layout: Promise<HomePageLayout>} | undefined;
  private readonly footer$ = new StoreEmitter<readonly FooterItem[]>([]);

  setAppLayoutPageNew(menu: AuthorityNode | undefined) {
    this.setFooter(getAppFooterConfig(menu));
  }

  clearFooter() {
    this.setFooter([]);
  }

  private setFooter(footer: readonly FooterItem[]) {
    this.footer$.emit(footer);
  }

  getAppLayoutPage = () => this.footer$.value;
  getAppFooterRouteNames = () => this.footer$.value.map(({routeName}) => routeName);

  subscribeFooter = (listener: () => void) => this.footer$.subscribe(listener);

  /** The pages that the footer's tabs open, as "app&page"; a tab's sub-tabs stand before it. */
  getFooterNames(): readonly string[] {
    const names = this.footer$.value.flatMap(item =>
      [...item.children, item].filter(tab => tab.routeName).map(tab => `${tab.appKey}&${tab.routeName}`),
    );
    return [...new Set(names)];
  }

  setCommonToolConfigsV2(config: Partial<CommonToolsConfig>) {
    this.commonToolConfigsV2 = toolsFrom(config);
    rememberObject(TOOLS_IN_STORAGE, this.commonToolConfigsV2);
  }

  /** Whether they ever came: without an answer nobody knows that the user has none. */
  hasToolsAnswer = () => this.commonToolConfigsV2 !== noTools;

  /** The tools of the user's last run, if there are any. */
  async recallTools(): Promise<boolean> {
    const tools = await getObjectItem<Partial<CommonToolsConfig>>(TOOLS_IN_STORAGE, {});
    if (!Array.isArray(tools.allCommonTool)) return false;
    this.commonToolConfigsV2 = toolsFrom(tools);
    return true;
  }

  forgetUser() {
    layouts.cancel();
    this.setHomePageLayout(defaultHomePageLayout);
    this.commonToolConfigsV2 = noTools;
    this.ahead = undefined;
    this.clearFooter();
  }

  getCommonToolConfigsV2 = (): CommonToolsConfig => this.commonToolConfigsV2;

  /** What the back end configures for a page: the whole of it, or one member. */
  async getPageConfig(page: keyof typeof pageConfigPaths, key?: string): Promise<unknown> {
    try {
      const config = await fetchCaller.get(pageConfigPaths[page]);
      return key ? config?.[key] : config;
    } catch (error) {
      console.warn('获取页面配置错误', (error as Error)?.message);
      throw error;
    }
  }

  setHomePageLayout(layout: HomePageLayout) {
    this.layout = layout;
  }

  getHomePageLayout = () => this.layout;

  private requestLayout = (scope: HomeLayoutScope) =>
    fetchCaller.get<HomePageLayout>(GET_HOME_PAGE_LAYOUT, {params: scope});

  /** The next that wants the layout of this scope gets the answer. */
  askAhead(scope: HomeLayoutScope) {
    const layout = this.requestLayout(scope);
    layout.catch(() => {});
    this.ahead = {scope, layout};
  }

  private takeAhead(scope: HomeLayoutScope): Promise<HomePageLayout> | undefined {
    const {ahead} = this;
    this.ahead = undefined;
    if (!ahead || JSON.stringify(ahead.scope) !== JSON.stringify(scope)) return undefined;
    return ahead.layout.catch(() => this.requestLayout(scope));
  }

  /** Remembers the scope either way, so that the next try asks for the same home page. */
  async fetchHomePageLayout(scope: HomeLayoutScope, user: UserInfo): Promise<HomePageLayout> {
    rememberObject(getHomePageDepartmentStorageKey(user), scope);
    const isLatest = layouts.start();
    try {
      const layout = await (this.takeAhead(scope) ?? this.requestLayout(scope));
      if (!Array.isArray(layout.componentList)) throw new Error('The home page has no layout');
      if (isLatest()) this.layout = {...layoutFrom(layout), reqParams: scope};
      return this.layout;
    } catch (error) {
      if (isLatest()) this.layout = {...this.layout, reqParams: scope};
      console.warn('获取首页配置出错', (error as Error).message);
      throw error;
    }
  }
}

export const pageInstance = new PageConfiguration();

onUserReset(() => pageInstance.forgetUser());
