import {collectOperation} from '@library/common/analytics';

const tell = (func_type: string, ext_info: unknown) =>
  collectOperation({source: '首页-预警指标', func_type, ext_info});

export const collectExpandList = (wasExpanded: boolean) =>
  tell('展开/收起列表', wasExpanded ? '收起' : '展开');
export const collectNavigateDetail = (warningCode: string) => tell('跳转指标详情', warningCode);
export const collectIgnoreIndex = (ignored: {date: number; business: string}) => tell('忽略指标', ignored);
