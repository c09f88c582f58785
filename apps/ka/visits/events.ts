import {saleCoreCollector} from '../events';

const source = 'CheckIn';

/** Whether check-ins succeed. */
export const {collectCheckInSuccess, collectCheckInError, collectCheckInLocationFetchError} =
  saleCoreCollector.reporters({
    collectCheckInSuccess: (ext: object = {}) => ({source, func_type: '提交签到', ext_info: ext}),
    collectCheckInError: (ext?: object) => ({source, func_type: '提交签到失败', ext_info: ext}),
    collectCheckInLocationFetchError: {source, func_type: '获取签到定位失败'},
  });
