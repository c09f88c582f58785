import {type Lead, operations} from './api';

/** Where leads are: those that anybody may claim, and the user's own. */
export const seas = {
  public: {
    key: 'PUBLIC_CLUE_KEY',
    label: '线索公海',
    survey: 'operate_PublicLeadList',
    leads: operations.publicSea,
    districts: operations.publicDistricts,
    brandType: 1,
    fields: {},
    sorts: [
      {value: 'location', label: '离我最近'},
      {value: 'modifyTime', label: '最近操作'},
    ],
    /** The one of the sorts that begins with the latest. */
    newestFirst: 'modifyTime',
    isMine: false,
  },
  private: {
    key: 'PRIVATE_CLUE_KEY',
    label: '线索私海',
    survey: 'operate_PrivateLeadList',
    leads: operations.privateSea,
    districts: operations.privateDistricts,
    brandType: 2,
    fields: {portalSignFlag: true},
    sorts: [
      {value: 'location', label: '离我最近'},
      {value: 'claimTime', label: '最近认领'},
      {value: 'protectionExpireTime', label: '最快掉保'},
    ],
    newestFirst: 'claimTime',
    isMine: true,
  },
} as const;

export type Sea = (typeof seas)[keyof typeof seas];

export type StatusTone = 'plain' | 'own' | 'won';

/** In the public sea nobody need be told that a lead is free. */
export function statusOf({isMine}: Sea, {statusName = ''}: Lead): {text: string; tone: StatusTone} {
  const text = !isMine && statusName === '未认领' ? '' : statusName;
  if (statusName === '已转化') return {text, tone: 'won'};
  return {text, tone: isMine && statusName === '已认领' ? 'own' : 'plain'};
}
