import {useCommonContext} from '../../app/CommonContext';
import {DAILY_REPORT_CARD_TYPE} from '../model/cardTypes';
import type {DailyReportModule} from '../model/types';

/** Before a leader's report is saved, consumption cards without a department get his own. */
export function useCostCardFix(getDefaultDeptId: () => Promise<number | undefined>) {
  const isLeader = useCommonContext().userInfo?.auth_employee.is_front_line === false;
  return {
    async hotfixCostCard(modules: readonly DailyReportModule[]): Promise<readonly DailyReportModule[]> {
      const lacksDept = ({card_type, data}: DailyReportModule['cards'][number]) =>
        card_type === DAILY_REPORT_CARD_TYPE.COST && !data['dept_id'];
      if (!isLeader || !modules.some(({cards}) => cards.some(lacksDept))) return modules;
      // If the department can't be loaded, the cards are saved as they are.
      const dept_id = await getDefaultDeptId().catch(() => undefined);
      if (!dept_id) return modules;
      return modules.map(module => ({
        ...module,
        cards: module.cards.map(card => (lacksDept(card) ? {...card, data: {...card.data, dept_id}} : card)),
      }));
    },
  };
}
