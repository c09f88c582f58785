/*
 * Names the events that are reported while a report's cards are written. `onCard` gives them one
 * source, and where a name or card type matters, it becomes the end of `func_type`.
 */
import {saleCoreCollector} from '../../events';
import type {EntityDetailName} from './useEntityPages';

const onCard = (func_type: string) => ({source: '新建日报', func_type, ext_info: {}});

/** Events of a report's cards while it is written. */
export const cardEvents = saleCoreCollector.reporters({
  collectCardNavigateDetail: (name: EntityDetailName) => onCard(`卡片跳转详情_${name}`),
  collectCardEdit: (cardType: string) => onCard(`卡片编辑_${cardType}`),
  collectRelateCustomerChooseDate: onCard('关联客户选择日期'),
  collectOpportunitySwitch: onCard('商机卡片切换商机'),
  collectOpportunityCardChangeStage: onCard('商机卡片切换阶段'),
  collectSwitchProject: onCard('项目卡片切换项目'),
});
