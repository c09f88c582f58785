import type {Id} from '../id';

type Changed = () => void;

/** A customer or a potential one, as the opportunity app's pickers hand it over; rows bring more fields. */
type ChosenCustomer = {
  customerId: Id;
  customerName: string;
  status?: number;
  subName?: string;
  companyId?: Id;
  [field: string]: unknown;
};
type ChosenOpportunity = {
  opportunity_id: Id;
  opportunity_name: string;
  opportunity_stage_id?: Id;
  [field: string]: unknown;
};
/** The page that asks, to which the picker's header leads back. */
type Asker = {appKey?: AppKey; from?: string};
export type AppKey = keyof AppRoutes;

/** A salesperson's visit that begins or ends now. */
type SignParams = {
  businessType: string;
  mode?: 'street' | 'reservation';
  type?: 'signin' | 'signout';
  data?: object;
  confirm?: () => void;
};

declare global {
  /**
   * All apps with their pages, and the parameters of each page. Here stand those pages that one app opens in
   * another. An app adds its others to its own interface, beside its route table:
   * `declare global { interface CrmRoutes {AccountList: {customer_id: number}} }`.
   */
  interface AppRoutes {
    ostrel_app: HostRoutes;
    ostrel_biz_app: BizRoutes;
    crm: CrmRoutes;
    opportunity_app: OpportunityRoutes;
    ka: KaRoutes;
    marketing_tools: MarketingToolsRoutes;
    marketing_service: MarketingServiceRoutes;
    local_life: LocalLifeRoutes;
    local_life_homepage: LocalLifeHomepageRoutes;
    local_life_innovation: LocalLifeInnovationRoutes;
    signin: SigninRoutes;
    material_app: MaterialRoutes;
    prm_app: PrmRoutes;
    agent: AgentRoutes;
    strategy_app: StrategyRoutes;
    cdp_native_app: CdpRoutes;
  }

  // Those without a page here are filled beside the route tables.

  /** The host's pages, which several families add. */
  interface HostRoutes {}

  interface BizRoutes {
    /** Begins with a search when it is given a text. */
    OstrelSearch: {searchText?: string} | void;
    VormAuthApply: void;
    /** The cards of one area of the home page. */
    CustomComponentPage: {moduleId?: Id} | void;
    DeviceManagement: void;
    /** Whom the user follows. */
    MyCustomer: void;
    ChannelWorkbench: void;
    /** Who spends most today. Links bring their parameters as texts. */
    LeaderDataListPage: {
      viewType?: string;
      teamMode?: string;
      cusMode?: string;
      /** Of the companies, when they are asked for. */
      sorterField?: string;
      sorterAsc?: boolean | string;
      /** Only this salesperson's. */
      saleId?: Id;
      saleName?: string;
    } | void;
  }

  interface CrmRoutes {
    CustomerDetail: {customer_id: Id; onCancelFocus?: () => void};
    /** A new report, with the customer's name when that is known; with an id a change of what was reported. */
    CustomerAdd: {customerName?: string; customer_id?: Id} | void;
    CustomerList: void;
    CustomerSearch: void;
  }

  interface OpportunityRoutes {
    /** Those whose budget falls between two days. */
    OpportunityList: ({budget_start_date?: Date; budget_end_date?: Date} & Asker) | void;
    OpportunityDetail: {opportunityId: Id; onEdit?: Changed; onDelete?: Changed} & Asker;
    OpportunitySelect: {
      onSelect?: (chosen: ChosenOpportunity) => void;
      onCreate?: (made: ChosenOpportunity) => void;
      /** They can't be chosen again. */
      linkedOpportunityIds?: readonly Id[];
    } & Asker;
    CustomerList: {
      selectedId?: Id;
      onSelect?: (chosen: ChosenCustomer) => void;
      onCreate?: (made: {customer_id: Id; customer_name: string; company_id?: Id}) => void;
      isAgent?: boolean;
      hideCreate?: boolean;
    } & Asker;
  }

  interface KaRoutes {
    /** All parameters reach the page's address, too. */
    CompanyDetails: {company_id: Id; [more: string]: unknown};
    /** A web page, which takes the parameters. */
    DailyAnalysis: Record<string, unknown> | void;
    DailyReportList: void;
    /** Of one category, or all of them in tabs, each beginning with those of a state: 1 for those that run. */
    SpecialProjectList: {specificCategory?: Id; tab?: string; status?: Id} | void;
    SpecialProjectDetail: {specialId: Id; from?: string};
    ProjectDetail: {projectId: Id; name?: string; from?: string};
    MessageSettings: void;
  }

  interface MarketingToolsRoutes {
    CaseHub: void;
    MyCaseHub: void;
    CaseHubItemDetail: {
      cantleCaseId?: Id;
      /** The same, as some links name it. */
      id?: Id;
      /** It was found by its code word. */
      isFromCode?: boolean;
      caseCategory?: number;
      itemId?: Id;
      callback?: (changed: any) => void;
    };
    GastrelProposal: void;
    OpportunityList: void;
    CustomerTrends: void;
    /** The tab by its number or its name. */
    ClueDetail: {clueId: Id; defaultTab?: Id};
  }

  interface MarketingServiceRoutes {
    MarketingBooks: {tabKey?: string; useBack?: boolean} | void;
    MaterialDetail: {
      id: Id;
      currentName?: string;
      menuCode?: string;
      topicId?: Id;
      topicName?: string;
      [more: string]: unknown;
    };
    /** A report for a customer: shared, or with `preview` shown first. */
    ShareReport: {url: string; title?: string; text?: string; image?: string; preview?: Id | boolean};
  }

  interface LocalLifeRoutes {
    TaskDetail: {
      planId: Id;
      oppoId: Id;
      activeIndex?: number;
      from?: string;
      timeStamp?: number;
      confirm?: () => void;
    };
    /** Opened with the entry of the conversation that leads to it. */
    MessageCenter: object | void;
    /** A merchant, for those who call him. */
    CustomerDetail: {id: Id; name?: string; from?: string; activeIndex?: number; timeStamp?: number};
  }

  interface LocalLifeHomepageRoutes {}

  interface LocalLifeInnovationRoutes {
    CustomerManage: void;
    FeedbackCenter: {from?: string} | void;
    NotifySetting: void;
  }

  interface SigninRoutes {
    SignIn: SignParams;
    SignOut: SignParams;
    SigninBoard: SignParams;
  }

  interface MaterialRoutes {}
  interface PrmRoutes {}
  interface AgentRoutes {}

  interface StrategyRoutes {
    StrategyHomePage: void;
    StrategyDetail: {strategyId: Id; strategyName?: string; formType?: number};
  }

  /** It only lends. */
  interface CdpRoutes {}
}
