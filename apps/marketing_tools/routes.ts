import type {Id} from '@library/core/id';
import {animationDisabledScreen, lazyPage, type RouteTable} from '@library/core/navigation';
import type {LevelOption} from '@library/shared/pickers';
import type {CaseQuery} from './api';
import type {AdCase} from './cases/model';
import type {PromotePurpose, ProposalChoice, ProposalIndustry} from './proposal/model';
import type {SavedClue, ToolkitClue} from './customers/types';

declare global {
  interface MarketingToolsRoutes {
    /** The page with which the app opens by default. */
    HomePage: void;
    /** Any web page. Without `title` its own title is shown. */
    GeneralWebview: {url: string; title?: string};
    Settings: void;
    /** The company's own site. */
    VeltraneWebView: void;
    /** A long picture of a case or a proposal, made to be shared. */
    LongPicture: {
      imgUrl: string;
      cantleCaseId?: Id;
      itemId?: Id;
      caseCategory?: AdCase['caseCategory'];
      pictureUrl?: string;
      caseId?: Id;
      collectType?: string;
    };
    /** The user's own card. */
    BusinessCardInfo: void;
    /** The user's card as customers see it. */
    BusinessCardPreview: void;
    BusinessCardInfoEdit: void;
    /**
     * The picture of the code by which customers find the user in WeChat: the id of its file, or its path on the phone.
     */
    WechatQRcodeUpload: {
      wechatQRcode?: string;
      wechatPicPath?: string;
      updateWechatQRcode?: (fileId: string) => void;
      updateWeixinPicPath?: (path: string) => void;
    } | void;
    /** Explains how to add cases from Jintra by a code word. */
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
    /** A preview of a proposal: of a new one, or without `canShare` of an earlier one. */
    GastrelProposalDetail: ProposalChoice & {companyName: string; canShare?: boolean};
    CaseHubList: void;
    /** The native cases for the search of another list. */
    NativeCaseHubList: {filterData?: Omit<CaseQuery, 'page' | 'limit'>};
    /** The activities of visitors, and the visitors themselves: the two halves of `CustomerTrends`. */
    RadarList: void;
    ClueList: void;
    /** Found by its own id, or by that of any of its clues. */
    OpportunityDetail: {opportunityId: Id; updateOpportunity?: (clue: ToolkitClue) => void};
    /** For an opportunity `clueId` is the opportunity's own id, and the user chooses one of its clues. */
    AddingRecord: {type: 'clue' | 'opportunity'; clueId: Id; clueName?: string; clueAvatar?: string};
    SelectCustomer: {
      clueList: readonly ToolkitClue[];
      currentClueIndex: number;
      setClueIndex: (index: number) => void;
    };
    /**
     * The form for the customer's data of a clue. With the type "opportunity" its company can't be changed. Without
     * `refresh` the lists load again.
     */
    CustomerInfoEdit: {
      clueId: Id;
      type?: 'clue' | 'combine' | 'opportunity';
      refresh?: (saved: SavedClue) => void;
    };
    /** Chooses an industry (1), a city (2) or an industry of ads (3). Without a choice `onChange` gets empty texts. */
    ItemSelectClue: {
      type: number;
      onChange?: (first: LevelOption<Id>, second: LevelOption<Id>, type: number) => void;
    };
    NativeCaseHubItemDetail: {ugcCaseId: Id; callback?: (changed: AdCase) => void};
  }
}

// Each page loads its code when it is opened: the host runs this bundle for what it lends, too.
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
