/** The signed-in employee. The back end may send further fields. */
export type UserInfo = {
  employeeId: number;
  /** 1: an outside agent. */
  employeeType?: number | string;
  employeeName?: string;
  employeeEmail?: string;
  userId?: string;
  fakeId?: string | number;
  avatarUrl?: string;
  departmentName?: string;
  departmentChains?: readonly (number | string)[];
  defaultDeptTreeId?: number | string;
  /** The colleague for whom the user stands in. The home page and the departments are that colleague's. */
  usingUserInfo?: UserInfo;
  country?: string;
  province?: string;
  city?: string;
  sequence?: string;
  subSequence?: string;
};

/** A node of the menu or of the functions. Its code is a path: "menu.customer.account". */
export type AuthorityNode = {
  code: string;
  name?: string;
  priority?: number;
  children?: readonly AuthorityNode[] | null;
};

export type Role = {id: number; name: string};

/** The account of an outside agent. */
export type PassportInfo = {
  userId?: string;
  email?: string | null;
  phone?: string | null;
  loginType?: 'email' | 'phone';
};

/** The answer to a request for a session of another service. */
export type TokenAnswer = {token?: string};

/** The department or salesperson to which a home page belongs. */
export type HomeLayoutScope = {deptId: number | string} | {salesId: number | string};

export type FooterItem = {
  key: string;
  title: string;
  icon?: string;
  activeIcon?: string;
  appKey: string;
  routeName: string;
  children: readonly FooterItem[];
  optBtn?: readonly HeaderButton[];
};

export type HeaderButton = {
  iconType: 'plus' | 'search';
  text: string;
  prefixIconType?: string;
  routeName: string;
};

export type HomeLayoutItem = {
  name: string;
  appKey: string;
  code: string;
  props?: Readonly<Record<string, unknown>>;
  stickyTop?: boolean;
};

export type HomePageLayout = {
  version: string;
  authCodes: readonly string[];
  componentList: readonly HomeLayoutItem[];
  reqParams?: HomeLayoutScope;
};

export type CommonTool = {
  id: number | string;
  name: string;
  iconUrl?: string;
  /** One of the app's own links, or a web address. */
  jumpSchema?: string;
  order?: number;
  show?: boolean;
};

export type ToolGroup = {title: string; list: readonly CommonTool[]; max?: number; min?: number};

/** All tools that the user may use, and those he has chosen for his home page. */
export type CommonToolsConfig = {allCommonTool: readonly ToolGroup[]; customCommonTool: ToolGroup};

/** An entry of the remote A/B configuration, with the versions and users for which it applies. */
export type ABTestConfigEntry = {
  effectVersion?: readonly [string?, string?];
  isAll?: boolean;
  employeeIdRegExp?: string;
  employeeList?: readonly unknown[];
  departmentList?: readonly unknown[];
  roleList?: readonly unknown[];
  [payload: string]: unknown;
};
