import {saleCoreCollector} from '../../events';

const onCard = (func_type: string) => ({source: '新建日报', func_type, ext_info: {}});

/** What is done with a report's cards while it is written. */
export const cardEvents = saleCoreCollector.reporters({
  collectCardNavigateDetail: onCard('卡片跳转详情_toCompanyDetail'),
  collectOpportunitySwitch: onCard('商机卡片切换商机'),
  collectOpportunityCardChangeStage: onCard('商机卡片切换阶段'),
  collectOpportunityNavigateDetail: onCard('卡片跳转详情_toOpportunityDetail'),
  collectSwitchProject: onCard('项目卡片切换项目'),
  collectNavigateProjectDetail: onCard('卡片跳转详情_toProjectDetail'),
});
