import {appSettings} from '@library/common/config';

const yesOrNo = [
  ['1', '是'],
  ['2', '否'],
] as const;
const byWhom = [
  ['1', '客户提供'],
  ['2', '需制作'],
] as const;

export const settings = appSettings({
  localMessagesHost: ['https://messages.pellumo.example', 'https://messages-quenby.pellumo.example'],
  /** The app's credentials for the message service. */
  localMessagesKey: ['', ''],
  localMessagesToken: ['', ''],
  /** The fields of a notice with the ids of the merchant and of the visit that it is about. */
  noticeFields: {merchant: 'opportunity_id', visit: 'sale_visit_id'},

  // The choices of the handover sheet: the codes of the sales back end, each with its text. After "handover_" comes the
  // back end's name of the field.
  handover_operations_team: yesOrNo,
  handover_know_price: yesOrNo,
  handover_know_bail: yesOrNo,
  /** Who chooses the first one has qualifications, and is asked for them. */
  handover_qualification: [
    ['1', '有'],
    ['2', '无'],
  ],
  handover_trademark: yesOrNo,
  handover_trademark_normal: yesOrNo,
  handover_video: byWhom,
  handover_un_video: byWhom,
  /** 3 asks for a day. */
  handover_launch_date: [
    ['1', '一周内'],
    ['2', '一月内'],
    ['3', '指定日期'],
  ],
  handover_platform: [
    ['1', '信息流'],
    ['2', 'Drevo'],
    ['3', '搜索'],
  ],
  handover_cost: [
    ['1', 'CPC'],
    ['2', 'OCPM'],
    ['3', 'CPM'],
  ],
  handover_daily_budget_range: [
    ['1', '1000以下'],
    ['2', '1000-5000'],
    ['3', '5000以上'],
  ],
  handover_region: [
    ['1', '全国'],
    ['2', '本省'],
    ['3', '本市'],
  ],
  /** 16 asks for a text. */
  handover_expectation: [
    ['1', '线索'],
    ['2', '到店'],
    ['3', '下单'],
    ['16', '其他'],
  ],
  /** 2 asks for the shop's addresses. */
  handover_business_drainage: [
    ['1', '否'],
    ['2', '是'],
  ],
  handover_ostwick_payout: yesOrNo,
  handover_jintra_enterprise: yesOrNo,
  handover_budget: [
    ['1', '一周'],
    ['2', '一月'],
    ['3', '长期'],
  ],
  handover_multiple_license: yesOrNo,

  /** The choices for 营销区域 where an account is opened: the `scope` of a merchant. */
  marketingAreas: [
    ['1', '全国'],
    ['2', '本省'],
    ['3', '本市'],
  ],
});
