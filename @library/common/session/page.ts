import {latest} from '@library/core/latest';
import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {fetchCaller, listOf, withoutAbsent} from '../http';
import {GET_HOME_PAGE_LAYOUT, SIGNIN_PAGE_CONFIG} from '../http/paths';
import {defaultHomePageLayout} from './defaults';
import {getAppFooterConfig} from './footer';
import {getHomePageDepartmentStorageKey} from './rules';
import {rememberObject} from './storage';
import type {
  AuthorityNode,
  CommonToolsConfig,
  FooterItem,
  HomeLayoutScope,
  HomePageLayout,
  ToolGroup,
  UserInfo,
} from './types';

/** The user may change the department quickly: only the latest layout counts. */
const layouts = latest();

const pageConfigPaths = {signin: SIGNIN_PAGE_CONFIG};

const groupFrom = (group: Partial<ToolGroup> | null | undefined): ToolGroup => ({
  title: '',
  ...group,
  list: listOf(group?.list),
});

/** Replaces missing fields by empty lists. */
const toolsFrom = ({allCommonTool, customCommonTool}: Partial<CommonToolsConfig>): CommonToolsConfig => ({
  allCommonTool: listOf<ToolGroup>(allCommonTool).map(group => groupFrom(group)),
  customCommonTool: groupFrom(customCommonTool),
});
const noTools = toolsFrom({});

/** Leaves out fields without a value, so that the cards use their defaults. */
const layoutFrom = ({componentList, ...layout}: HomePageLayout): HomePageLayout => ({
  ...(withoutAbsent(layout) as typeof layout),
  componentList: componentList.map(item => ({...item, props: withoutAbsent(item.props ?? {})})),
});

/** The configuration of the host's frame and home page for the signed-in user. */
class PageConfiguration {
  private layout = defaultHomePageLayout;
  /** A public field, because a micro-app may replace it by a getter. Always read the tools through it. */
  commonToolConfigsV2 = noTools;
  private readonly footer$ = new StoreEmitter<readonly FooterItem[]>([]);

  setAppLayoutPageNew(menu: AuthorityNode | undefined) {
    this.footer$.emit(getAppFooterConfig(menu));
  }

  getAppLayoutPage = () => this.footer$.value;
  getAppFooterRouteNames = () => this.footer$.value.map(({routeName}) => routeName);

  subscribeFooter = (listener: () => void) => this.footer$.subscribe(listener);

  /** The pages of the footer's tabs as "app&page". The sub-tabs of a tab come before it. */
  getFooterNames(): readonly string[] {
    const names = this.footer$.value.flatMap(item =>
      [...item.children, item].filter(tab => tab.routeName).map(tab => `${tab.appKey}&${tab.routeName}`),
    );
    return [...new Set(names)];
  }

  setCommonToolConfigsV2(config: Partial<CommonToolsConfig>) {
    this.commonToolConfigsV2 = toolsFrom(config);
  }

  /** Whether the tools were ever loaded. If not, an empty list doesn't mean that the user has none. */
  hasToolsAnswer = () => this.commonToolConfigsV2 !== noTools;

  forgetUser() {
    layouts.cancel();
    this.setHomePageLayout(defaultHomePageLayout);
    this.commonToolConfigsV2 = noTools;
    this.footer$.emit([]);
  }

  getCommonToolConfigsV2 = (): CommonToolsConfig => this.commonToolConfigsV2;

  /** The back end's configuration for a page, or a single field of it. */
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

  /** Stores the scope even if the request fails, so that the next try is for the same home page. */
  async fetchHomePageLayout(scope: HomeLayoutScope, user: UserInfo): Promise<HomePageLayout> {
    rememberObject(getHomePageDepartmentStorageKey(user), scope);
    const isLatest = layouts.start();
    try {
      const layout = await fetchCaller.get<HomePageLayout>(GET_HOME_PAGE_LAYOUT, {params: scope});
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
