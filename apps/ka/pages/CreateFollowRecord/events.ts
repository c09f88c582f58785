import {saleCoreCollector} from '../../events';

/** New follow-up records and contacts. */
export const {collectCreateFollowRecord, collectCreateContact} = saleCoreCollector.reporters({
  collectCreateFollowRecord: {source: '添加跟进记录页', func_type: '添加跟进记录'},
  collectCreateContact: (contactId: number | string = '-') => ({
    source: '经营分析',
    func_type: '添加联系人',
    ext_info: contactId,
  }),
});
