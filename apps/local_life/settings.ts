import {appSettings} from '@library/common/config';

const yesOrNo = [
  ['1', '是'],
  ['2', '否'],
] as const;
const byWhom = [
  ['1', '客户提供'],
  ['2', '需制作'],
] as const;

/** For local services. */
export const settings = appSettings({
  /** The message service, and the app's credentials there. */
  localMessagesHost: ['https://messages.pellumo.example', 'https://messages-quenby.pellumo.example'],
  localMessagesKey: ['', ''],
  localMessagesToken: ['', ''],
  /** The fields of a notice with the ids of the merchant and of the visit that it is about. */
  noticeFields: {merchant: 'opportunity_id', visit: 'sale_visit_id'},

  /**
   * The choices of the handover sheet, by the sales back end's names of its fields: a field's codes with their texts.
   * Who chooses the first `qualification` is asked for his papers, by 3 in `launch_date` for a day, by 16 in
   * `expectation` for a text, and by 2 in `business_drainage` for the shop's addresses.
   */
  handover: {
    operations_team: yesOrNo,
    know_price: yesOrNo,
    know_bail: yesOrNo,
    qualification: [
      ['1', '有'],
      ['2', '无'],
    ],
    trademark: yesOrNo,
    trademark_normal: yesOrNo,
    video: byWhom,
    un_video: byWhom,
    launch_date: [
      ['1', '一周内'],
      ['2', '一月内'],
      ['3', '指定日期'],
    ],
    platform: [
      ['1', '信息流'],
      ['2', 'Drevo'],
      ['3', '搜索'],
    ],
    cost: [
      ['1', 'CPC'],
      ['2', 'OCPM'],
      ['3', 'CPM'],
    ],
    daily_budget_range: [
      ['1', '1000以下'],
      ['2', '1000-5000'],
      ['3', '5000以上'],
    ],
    region: [
      ['1', '全国'],
      ['2', '本省'],
      ['3', '本市'],
    ],
    expectation: [
      ['1', '线索'],
      ['2', '到店'],
      ['3', '下单'],
      ['16', '其他'],
    ],
    business_drainage: [
      ['1', '否'],
      ['2', '是'],
    ],
    ostwick_payout: yesOrNo,
    jintra_enterprise: yesOrNo,
    budget: [
      ['1', '一周'],
      ['2', '一月'],
      ['3', '长期'],
    ],
    multiple_license: yesOrNo,
  },
  /** The choices for 营销区域 where an account is opened: the `scope` of a merchant. */
  marketingAreas: [
    ['1', '全国'],
    ['2', '本省'],
    ['3', '本市'],
  ],
});
