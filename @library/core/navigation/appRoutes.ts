import type {Id} from '../id';

type Changed = () => void;

/** An existing or a possible customer, as the opportunity app's pickers give it. Their rows have further fields. */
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
/** The page that opens a picker. The picker's header leads back to it. */
type Asker = {appKey?: AppKey; from?: string};
export type AppKey = keyof AppRoutes;

/** The object of a visit: a customer, a lead or a merchant. */
export type VisitObject = {
  readonly entityId?: Id | null;
  /** The id as a text: it has more digits than a number keeps. */
  readonly entityIdStr?: string | null;
  readonly entityType?: number | null;
  readonly entityName?: string;
  readonly entityAddress?: string;
  readonly tagNames?: readonly string[] | null;
  readonly activityId?: Id | null;
  readonly activityProgressId?: Id | null;
  /** "create": the user may still choose another object. */
  readonly type?: string;
};
/** A salesperson's visit that begins or ends now. */
type SignParams = {
  businessType: string;
  mode?: 'street' | 'reservation';
  type?: 'signin' | 'signout';
  data?: VisitObject;
  confirm?: () => void;
};

declare global {
  /**
   * All apps with their pages and the pages' parameters. This file has the pages that other apps open. An app adds its
   * other pages to its own interface, beside its route table: `declare global { interface CrmRoutes {AccountList:
   * {customer_id: number}} }`.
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

  // The interfaces that are empty here are filled beside the apps' route tables.

  /** The host's pages. Several folders add theirs. */
  interface HostRoutes {}

  interface BizRoutes {
    /** With `searchText` the page searches for it at once. */
    OstrelSearch: {searchText?: string} | void;
    VormAuthApply: void;
    /** The cards of one module of the home page. */
    CustomComponentPage: {moduleId?: Id} | void;
    DeviceManagement: void;
    /** The customers that the user follows. */
    MyCustomer: void;
    ChannelWorkbench: void;
    /** The ranking of today's spending. A link brings its parameters as texts. */
    LeaderDataListPage: {
      viewType?: string;
      teamMode?: string;
      cusMode?: string;
      /** Sorts the companies. */
      sorterField?: string;
      sorterAsc?: boolean | string;
      /** Shows only the customers of this salesperson. */
      saleId?: Id;
      saleName?: string;
    } | void;
  }

  interface CrmRoutes {
    CustomerDetail: {customer_id: Id; onCancelFocus?: () => void};
    /** The form for a new customer, maybe with his name. With `customer_id` it changes an existing one. */
    CustomerAdd: {customerName?: string; customer_id?: Id} | void;
    CustomerList: void;
    CustomerSearch: void;
  }

  interface OpportunityRoutes {
    /** With dates, the list has only the opportunities whose budget falls between them. */
    OpportunityList: ({budget_start_date?: Date; budget_end_date?: Date} & Asker) | void;
    OpportunityDetail: {opportunityId: Id; onEdit?: Changed; onDelete?: Changed} & Asker;
    OpportunitySelect: {
      onSelect?: (chosen: ChosenOpportunity) => void;
      onCreate?: (made: ChosenOpportunity) => void;
      /** Opportunities that can't be chosen, because they are linked already. */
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
    /** All parameters also go into the address of the web page. */
    CompanyDetails: {company_id: Id; [more: string]: unknown};
    /** A web page whose address gets the parameters. */
    DailyAnalysis: Record<string, unknown> | void;
    DailyReportList: void;
    /**
     * The projects of one category, or of all in tabs. `status` is the filter at first, such as 1 for the running ones.
     */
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
      /** The parameter's name in some links. */
      id?: Id;
      /** The user has opened the case by its code word. */
      isFromCode?: boolean;
      caseCategory?: Id;
      itemId?: Id;
      callback?: (changed: any) => void;
    };
    GastrelProposal: void;
    OpportunityList: void;
    CustomerTrends: void;
    /** `defaultTab` is the number or the name of a tab. */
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
    /** A report to share with a customer. With `preview` it is shown first. */
    ShareReport: {url: string; title?: string; text?: string; image?: string; preview?: Id | boolean};
  }

  interface LocalLifeRoutes {
    TaskDetail: {planId: Id; oppoId: Id; confirm?: () => void};
    /** The parameters are the fields of the conversation that opens the page. */
    MessageCenter: object | void;
    /** The page of a merchant for salespeople who phone him. */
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

  /** This app has no pages and only lends components. */
  interface CdpRoutes {}
}
