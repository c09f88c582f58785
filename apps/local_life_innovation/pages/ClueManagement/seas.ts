import {type Lead, operations} from './api';

/** The public sea has the leads that can be claimed, the private sea the user's own. */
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
    /** The sorting that begins with the latest lead. */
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

/** The text and look of a lead's state. In the public sea "unclaimed" isn't shown, because most leads are. */
export function statusOf({isMine}: Sea, {statusName = ''}: Lead): {text: string; tone: StatusTone} {
  const text = !isMine && statusName === '未认领' ? '' : statusName;
  if (statusName === '已转化') return {text, tone: 'won'};
  return {text, tone: isMine && statusName === '已认领' ? 'own' : 'plain'};
}
