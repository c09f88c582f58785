import {saleCoreCollector} from '../../events';
import type {ReportTab} from './model';

const source = '日报列表';
const pressed = (func_type: string) => ({source, func_type, ext_info: {}});

const BY_PERSON = 1;

/** What users do with the lists of daily reports. */
export const reportListEvents = saleCoreCollector.reporters({
  collectTabsChange: (tabsKey: ReportTab, isFrontLine: boolean) => ({
    source,
    func_type: `日报列表Tab切换_${tabsKey}`,
    ext_info: isFrontLine ? 'frontline' : 'leader',
  }),
  collectCreateNewReport: pressed('新建日报'),
  collectUnCompletedCk: pressed('查看未填写日报人员'),
  collectUnderlyingCk: pressed('查看直属下级日报'),
  collectLevelChangeCk: pressed('切换部门层级'),
  collectDailyReportSearch: (searchBy: number) => ({
    source: '日报搜索',
    func_type: `日报搜索_${searchBy === BY_PERSON ? '销售' : '内容'}`,
    ext_info: {},
  }),
});
