import {settings} from '@library/common/config';
import {businessBackend, type OwnOptions, withoutAbsent} from '@library/shared/http';
import {analysisBackend} from '@library/shared/services/analysis';
import {planningBackend} from '@library/shared/services/planning';
import {salesBackend} from '@library/shared/services/sales';

/** Leads a request to the servers of a branch that is being tested. */
export const ppeHeader = {'x-use-ppe': '1', 'x-qz-env': settings.preReleaseLane};
const lanes = {test: settings.testLane, preRelease: ppeHeader};
const usual = {prepare: withoutAbsent, toasts: ['offline']} satisfies Partial<OwnOptions>;

export const tamsk = salesBackend({title: '销售系统 业务接口请求', ...usual});
export const bizAnalysis = analysisBackend({title: '经营分析 接口请求', ...usual});
export const planning = planningBackend({title: '规划 接口请求', ...usual});

const besideSales = {host: settings.salesHost, testHost: settings.businessTestHost, lanes, ...usual};
export const selfService = businessBackend({
  title: '自助业务 接口请求',
  prefix: '/apps/operation_platform/backend/business_analysis',
  successCode: 200,
  ...besideSales,
});
export const incentiveTool = businessBackend({
  title: '激励工具 接口请求',
  prefix: '/apps/incentivetool/backend',
  ...besideSales,
});

/** The learning materials. */
export const materials = businessBackend({
  title: '学习资料 接口请求',
  host: settings.materialHost,
  testHost: settings.materialTestHost,
  successCode: 1,
  lanes: {test: {'x-use-quenby': '1'}, preRelease: ppeHeader},
  toasts: ['offline'],
});
