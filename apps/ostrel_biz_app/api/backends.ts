import {settings} from '@library/common/config';
import {type BackendOptions, businessBackend, withoutAbsent} from '@library/shared/http';
import {planningBackend} from '@library/shared/services/planning';

/** Leads a request to the servers of a branch that is being tested. */
export const ppeHeader = {'x-use-ppe': '1', 'x-qz-env': settings.preReleaseLane};
const lanes = {test: settings.testLane, preRelease: ppeHeader};

const onSalesHost = (options: Partial<BackendOptions> & Pick<BackendOptions, 'title'>) =>
  businessBackend({
    host: settings.salesHost,
    testHost: settings.businessTestHost,
    lanes,
    prepare: withoutAbsent,
    toasts: ['offline'],
    ...options,
  });

/** The sales system's gateway takes the operation's path as a parameter. */
export const tamsk = onSalesHost({
  title: '销售系统 业务接口请求',
  prefix: '/apps/tamsk/request.ajax?path=',
  testHost: settings.salesTestHost,
  testPrefix: '/tamsk_crm/api?path=',
  successCode: 200,
});
export const bizAnalysis = onSalesHost({
  title: '经营分析 接口请求',
  prefix: '/apps/business_analysis/backend',
  successCode: 200,
});
export const selfService = onSalesHost({
  title: '自助业务 接口请求',
  prefix: '/apps/operation_platform/backend/business_analysis',
  successCode: 200,
});
export const incentiveTool = onSalesHost({title: '激励工具 接口请求', prefix: '/apps/incentivetool/backend'});
export const planning = planningBackend({
  title: '规划 接口请求',
  prepare: withoutAbsent,
  toasts: ['offline'],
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
