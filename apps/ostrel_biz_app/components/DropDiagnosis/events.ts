import {getCurrentPageId, getPageId, operation, VeskCollector} from '@library/common/analytics';
import {EDiagnoseTypeEnum} from '../../api/diagnosis';
import type {DiagnoseTarget} from './result/cache';

const SOURCE = '首页-实时消耗-掉量诊断';

const exposure = (params: object) =>
  VeskCollector.collectEvent('content_exposure', {
    params: {current_page_id: getCurrentPageId(), ...params},
  });

/** `duration` in seconds is reported at the end of a view, an event without it at its beginning. */
type Stay = {duration?: number};

/** Names the home page itself: the end of a view is reported when the user is already on another page. */
export const collectDiagnoseCardExposure = ({duration}: Stay) =>
  exposure({
    source: SOURCE,
    ce_type: '掉量诊断曝光',
    content_duration: duration,
    current_page_id: getPageId('ostrel_app', 'HomePage'),
  });
export const collectDiagnoseLastOneExposure = () => exposure({source: SOURCE, ce_type: '最后一个集团曝光'});

export const targetInfo = ({type, id, name}: DiagnoseTarget) => ({
  type,
  type_name: type === EDiagnoseTypeEnum.plan ? '计划' : '账户',
  id,
  name,
});
type TargetInfo = ReturnType<typeof targetInfo>;

export const collectDiagnoseResultExposure = ({duration, extInfo}: Stay & {extInfo: TargetInfo}) =>
  exposure({
    source: '首页',
    ce_type: '实时掉量诊断-查看诊断结论数',
    ce_type_id: 'CE0001008',
    content_duration: duration,
    ext_info: extInfo,
  });
export const collectDiagnoseResultContentLoaded = (info: TargetInfo) =>
  exposure({source: SOURCE, ce_type: '诊断结果加载', ext_info: info});
export const collectClickCopyDiagnoseResult = operation(SOURCE, '复制诊断结果');

export const collectGroupToggle = (isOpen: boolean) =>
  VeskCollector.collectEvent('func_operation', {
    params: {
      source: SOURCE,
      func_type: '展开/收起',
      current_page_id: getCurrentPageId(),
      ext_info: isOpen ? '展开' : '收起',
    },
  });
