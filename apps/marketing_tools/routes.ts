import type {Id} from '@library/core/id';
import {animationDisabledScreen, lazyPage, type RouteTable} from '@library/core/navigation';
import type {LevelOption} from '@library/shared/pickers';
import type {CaseQuery} from './api';
import type {AdCase} from './cases/model';
import type {PromotePurpose, ProposalChoice, ProposalIndustry} from './proposal/model';
import type {SavedClue, ToolkitClue} from './customers/types';

declare global {
  interface MarketingToolsRoutes {
    /** What the app opens with when it isn't told a page. */
    HomePage: void;
    /** A web page in a frame of ours. Without a title it has its own. */
    GeneralWebview: {url: string; title?: string};
    Settings: void;
    /** The company's own site. */
    VeltraneWebView: void;
    /** A long picture that was made to be shared: of a case, or of a proposal. */
    LongPicture: {
      imgUrl: string;
      cantleCaseId?: Id;
      itemId?: Id;
      caseCategory?: AdCase['caseCategory'];
      pictureUrl?: string;
      caseId?: Id;
      collectType?: string;
    };
    /** The user's own card. Who opens it may offer to share it. */
    BusinessCardInfo: {
      share?: () => void;
      /** The card looks different now, and so does its poster. */
      reloadPoster?: () => void;
      refreshCardInfo?: () => void;
    } | void;
    /** The user's card as customers see it. */
    BusinessCardPreview: void;
    /** Calls them once the card has been saved. */
    BusinessCardInfoEdit: {refreshBusinessInfo?: () => void; refreshCardInfo?: () => void} | void;
    /** The picture by which customers find the user in WeChat: its file, or where it lies on the phone. */
    WechatQRcodeUpload: {
      wechatQRcode?: string;
      wechatPicPath?: string;
      updateWechatQRcode?: (fileId: string) => void;
      updateWeixinPicPath?: (path: string) => void;
    } | void;
    /** How to keep cases from Jintra by a code word. */
    KeepFromThirdPartyTutorial: void;
    CaseCategoryManage: void;
    GastrelIndustrySelect: {
      industryValue?: ProposalIndustry;
      onIndustryChange: (chosen: ProposalIndustry) => void;
    };
    GastrelPromotePurposeSelect: {
      industryValue: ProposalIndustry;
      promotePurpose?: PromotePurpose;
      onPromotePurposeChange: (chosen: PromotePurpose) => void;
    };
    /** A proposal as the customer sees it: a new one, or without `canShare` one that was made before. */
    GastrelProposalDetail: ProposalChoice & {companyName: string; canShare?: boolean};
    CaseHubList: void;
    /** The native cases that the query of a list finds, too. */
    NativeCaseHubList: {filterData?: Omit<CaseQuery, 'page' | 'limit'>};
    /** What visitors did, and who they are: the two halves of `CustomerTrends`. */
    RadarList: void;
    ClueList: void;
    /** By its own id, or by that of any of its clues. */
    OpportunityDetail: {opportunityId: Id; updateOpportunity?: (clue: ToolkitClue) => void};
    /** For an opportunity by its own id: the user chooses among its clues. */
    AddingRecord: {type: 'clue' | 'opportunity'; clueId: Id; clueName?: string; clueAvatar?: string};
    SelectCustomer: {
      clueList: readonly ToolkitClue[];
      currentClueIndex: number;
      setClueIndex: (index: number) => void;
    };
    /** What is known of a clue's customer, as "opportunity" with its company fixed. Without `refresh` the lists load anew. */
    CustomerInfoEdit: {
      clueId: Id;
      type?: 'clue' | 'combine' | 'opportunity';
      refresh?: (saved: SavedClue) => void;
    };
    /** An industry (1), a city (2) or an industry of ads (3). Nothing chosen is an answer, too: empty texts. */
    ItemSelectClue: {
      type: number;
      onChange?: (first: LevelOption<Id>, second: LevelOption<Id>, type: number) => void;
    };
    NativeCaseHubItemDetail: {ugcCaseId: Id; callback?: (changed: AdCase) => void};
  }
}

// Loaded when they are opened: the host runs this bundle for what it lends, too.
export const routes: RouteTable<'marketing_tools'> = {
  HomePage: lazyPage(async () => (await import('./pages/HomePage/HomePage')).HomePage),
  GeneralWebview: lazyPage(
    async () => (await import('./pages/GeneralWebview/GeneralWebview')).GeneralWebview,
  ),
  CaseHub: lazyPage(async () => (await import('./pages/CaseHub/CaseHub')).CaseHub),
  CaseHubItemDetail: lazyPage(
    async () => (await import('./pages/CaseHubItemDetail/CaseHubItemDetail')).CaseHubItemDetail,
  ),
  NativeCaseHubItemDetail: lazyPage(
    async () =>
      (await import('./pages/NativeCaseHubItemDetail/NativeCaseHubItemDetail')).NativeCaseHubItemDetail,
  ),
  MyCaseHub: lazyPage(async () => (await import('./pages/MyCaseHub/MyCaseHub')).MyCaseHub),
  CaseHubList: lazyPage(async () => (await import('./pages/CaseHubList/CaseHubList')).CaseHubList),
  NativeCaseHubList: lazyPage(
    async () => (await import('./pages/NativeCaseHubList/NativeCaseHubList')).NativeCaseHubList,
  ),
  LongPicture: lazyPage(async () => (await import('./pages/LongPicture/LongPicture')).LongPicture),
  BusinessCardInfo: lazyPage(
    async () => (await import('./pages/BusinessCardInfo/BusinessCardInfo')).BusinessCardInfo,
  ),
  BusinessCardPreview: lazyPage(
    async () => (await import('./pages/BusinessCardPreview/BusinessCardPreview')).BusinessCardPreview,
  ),
  BusinessCardInfoEdit: lazyPage(
    async () => (await import('./pages/BusinessCardInfoEdit/BusinessCardInfoEdit')).BusinessCardInfoEdit,
  ),
  WechatQRcodeUpload: lazyPage(
    async () => (await import('./pages/WechatQRcodeUpload/WechatQRcodeUpload')).WechatQRcodeUpload,
  ),
  KeepFromThirdPartyTutorial: lazyPage(
    async () =>
      (await import('./pages/KeepFromThirdPartyTutorial/KeepFromThirdPartyTutorial'))
        .KeepFromThirdPartyTutorial,
  ),
  CustomerTrends: lazyPage(
    async () => (await import('./pages/CustomerTrends/CustomerTrends')).CustomerTrends,
  ),
  RadarList: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/RadarList/RadarList')).RadarListPage),
  ),
  ClueList: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/ClueList/ClueList')).ClueListPage),
  ),
  ClueDetail: lazyPage(async () => (await import('./pages/ClueDetail/ClueDetail')).ClueDetail),
  OpportunityDetail: lazyPage(
    async () => (await import('./pages/OpportunityDetail/OpportunityDetail')).OpportunityDetail,
  ),
  OpportunityList: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/OpportunityList/OpportunityList')).OpportunityList),
  ),
  AddingRecord: lazyPage(async () => (await import('./pages/AddingRecord/AddingRecord')).AddingRecord),
  SelectCustomer: lazyPage(
    async () => (await import('./pages/SelectCustomer/SelectCustomer')).SelectCustomer,
  ),
  CaseCategoryManage: lazyPage(
    async () => (await import('./pages/CaseCategoryManage/CaseCategoryManage')).CaseCategoryManage,
  ),
  GastrelProposal: lazyPage(
    async () => (await import('./pages/GastrelProposal/GastrelProposal')).GastrelProposal,
  ),
  GastrelIndustrySelect: lazyPage(
    async () => (await import('./pages/GastrelIndustrySelect/GastrelIndustrySelect')).GastrelIndustrySelect,
  ),
  GastrelPromotePurposeSelect: lazyPage(
    async () =>
      (await import('./pages/GastrelPromotePurposeSelect/GastrelPromotePurposeSelect'))
        .GastrelPromotePurposeSelect,
  ),
  GastrelProposalDetail: lazyPage(
    async () => (await import('./pages/GastrelProposalDetail/GastrelProposalDetail')).GastrelProposalDetail,
  ),
  CustomerInfoEdit: lazyPage(
    async () => (await import('./pages/CustomerInfoEdit/CustomerInfoEdit')).CustomerInfoEdit,
  ),
  ItemSelectClue: lazyPage(
    async () => (await import('./pages/ItemSelectClue/ItemSelectClue')).ItemSelectClue,
  ),
  Settings: lazyPage(async () => (await import('./pages/Settings/Settings')).Settings),
  VeltraneWebView: lazyPage(
    async () => (await import('./pages/VeltraneWebView/VeltraneWebView')).VeltraneWebView,
  ),
};
