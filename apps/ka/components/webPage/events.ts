import {saleCoreCollector} from '../../events';

const viewTime = (source: string) => (duration: number) => ({
  source,
  func_type: `查看${source}耗时`,
  duration,
});

/** Events of the analysis pages. */
export const {
  collectBrandManagementViewTime,
  collectIndustryAnalysisViewTime,
  collectDailyAnalysisViewTime,
  collectAuditDataViewTime,
  collectDailyAnalysisFromTirrel,
} = saleCoreCollector.reporters({
  collectBrandManagementViewTime: viewTime('品牌监控分析'),
  collectIndustryAnalysisViewTime: viewTime('行业分析'),
  collectDailyAnalysisViewTime: viewTime('日常分析'),
  collectAuditDataViewTime: viewTime('审核数据'),
  collectDailyAnalysisFromTirrel: (dept: unknown) => ({
    source: '日常分析',
    func_type: 'Tirrel跳转',
    ext_info: dept === 'invest' ? '破峰消息跳转' : '同比下降消息跳转',
  }),
});
