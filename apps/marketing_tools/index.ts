import {startMicroApp} from '@library/shared/microApp';
import {lent} from './lent';
import {routes} from './routes';
import {store} from './store';
import {ToolkitApp} from './ToolkitApp';

startMicroApp({
  appKey: 'marketing_tools',
  routes,
  defaultRouteName: 'HomePage',
  pages: {
    RadarList: {id: 'PF0003'},
    OpportunityList: {title: '商机管理'},
    OpportunityDetail: {title: '商机详情'},
    BusinessCardInfo: {id: 'PF0043'},
    BusinessCardInfoEdit: {id: 'PF0044'},
    BusinessCardPreview: {id: 'PF0045'},
    CaseHub: {id: 'PF0046'},
    CaseHubItemDetail: {id: 'PF0047'},
    MyCaseHub: {id: 'PF0072'},
    GastrelProposal: {id: 'PF0073'},
    GastrelProposalDetail: {id: 'PF0051'},
  },
  store,
  lent,
  Root: ToolkitApp,
});
