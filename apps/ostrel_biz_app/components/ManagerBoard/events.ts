import {collectOperation, getPageId, VeskCollector} from '@library/common/analytics';

const source = '首页-管理看板';
const tell = (func_type: string, ext_info?: unknown) => collectOperation({source, func_type, ext_info});

type Index = {indexId?: number | string};

export const collectDateDimensionPress = ({dimension = ''}: {dimension?: string}) =>
  tell('时间维度点击', dimension);
export const collectForewarningPress = ({indexId = ''}: Index) => tell('预警栏点击', indexId);
export const collectIndexPress = ({indexId = ''}: Index) => tell('指标卡点击', indexId);
export const collectFeedbackPress = () => tell('反馈记录详情点击');

/** Reports that a part of the board was seen. */
export const collectExposurePv = ({func_type = ''}: {func_type?: string}) => tell(func_type);
/** `duration` in seconds. Names the home page itself, as the user may already be on another one. */
export const collectExposureDuration = ({ce_type = '', duration}: {ce_type?: string; duration: number}) =>
  VeskCollector.collectEvent('content_exposure', {
    params: {
      source,
      ce_type,
      content_duration: duration,
      current_page_id: getPageId('ostrel_app', 'HomePage'),
    },
  });
