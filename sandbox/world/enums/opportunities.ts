import type {EnumLists, SystemEnumItem} from '@library/shared/enums';
import type {RecordTypeItem} from '../../../apps/opportunity_app/enums/codes';

/** The stages of every opportunity, in their order. */
export const stages = [
  {code: '1616139372779', desc: '0% - 取消商机', type: 'lose'},
  {code: '1628077510127', desc: '0% - 商机延后', type: 'lose'},
  {code: '1713430239723', desc: '0% - 商机战败', type: 'lose'},
  {code: '1655709225354', desc: '10% - 预算商机', type: 'processing'},
  {code: '1616139372777', desc: '20% - 初步沟通', type: 'processing'},
  {code: '1616139372781', desc: '40% - 确认brief', type: 'processing'},
  {code: '1655709225356', desc: '40% - 提报方案', type: 'processing'},
  {code: '1616139372782', desc: '60% - 方案评估', type: 'processing'},
  {code: '1616139372780', desc: '80% - 方案确认', type: 'processing'},
  {code: '1628077510128', desc: '80% - 确认排期', type: 'processing'},
  {code: '1628077510129', desc: '80% - 下单流程', type: 'processing'},
  {code: '1655709225357', desc: '100% - 下单执行中', type: 'win'},
  {code: '1616139372778', desc: '100% - 下单完成', type: 'win'},
  {code: '1656051776756', desc: '100% - 执行完毕', type: 'win'},
] as const;

export const recordTypes: readonly RecordTypeItem[] = [
  {name: 'opportunity_default', showName: '通用商机'},
  {name: 'opportunity_bendi', showName: '本地商机'},
  {name: 'opportunity_qiche', showName: '汽车商机'},
  {name: 'opportunity_qiche_cdc', showName: '汽车CDC商机'},
  {name: 'opportunity_jicai', showName: '集采商机'},
];

const cars: SystemEnumItem['extMap'] = {includeRecordType: ['opportunity_qiche', 'opportunity_qiche_cdc']};
const others: SystemEnumItem['extMap'] = {
  includeRecordType: ['opportunity_default', 'opportunity_bendi', 'opportunity_jicai'],
};

/** Choices with codes that count from 1. */
const counted = (...texts: readonly string[]): SystemEnumItem[] =>
  texts.map((desc, at) => ({code: String(at + 1), desc}));

/** Choices with two levels: "101" is the first below "1". */
const tree = (levels: Readonly<Record<string, readonly string[]>>): SystemEnumItem[] =>
  Object.entries(levels).map(([desc, below], at): SystemEnumItem => ({
    code: String(at + 1),
    desc,
    children: below.map((text, order): SystemEnumItem => ({
      code: String((at + 1) * 100 + order + 1),
      desc: text,
    })),
  }));

/** Some codes are numbers where opportunities keep them as texts, as in the real service. */
export const opportunityEnums: EnumLists = {
  enum_oppo_stage: stages.map(({code, desc}): SystemEnumItem => ({
    code: Number(code),
    desc,
    // Only opportunities for cars can be lost to competitors.
    extMap: desc.endsWith('战败') ? cars : undefined,
  })),
  enum_oppo_stage_type: [
    {code: 'processing', desc: '跟进中'},
    {code: 'win', desc: '赢单'},
    {code: 'lose', desc: '输单'},
  ],
  enum_oppo_type: [
    {code: 1, desc: '品牌广告'},
    {code: 2, desc: '品牌招商'},
    {code: 3, desc: '效果广告'},
    {code: 12, desc: '小品效', extMap: others},
    {code: 14, desc: 'GMV与流量'},
  ],
  enum_oppo_source: [
    {code: 1, desc: '销售录入'},
    {code: 2, desc: '系统推荐'},
  ],
  enum_oppo_brand: [
    {code: 4251, desc: '远山'},
    {code: 4252, desc: '远山新能源'},
    {code: 4253, desc: '远山商用'},
    {code: 4254, desc: '山岚'},
    {code: 4255, desc: '远山经典', optional: false},
  ],
  marketingScenarioV2: tree({
    品牌曝光: ['新品上市', '品牌升级', '明星代言'],
    其他: [],
    大促转化: ['618大促', '双11大促', '年货节'],
    线索收集: ['到店试驾', '在线留资'],
  }),
  marketingScenarioForXiaoPinXiao: tree({品效协同: ['新品首发', '爆品打造'], 人群运营: ['拉新', '复购']}),
  MerchantProjectFormEnum: counted('综艺冠名', '赛事合作', '节点活动', '达人共创'),
  product: counted('新品', '爆品', '其他', '全系列'),
  advertisingMetric: counted('曝光量', '点击率', '转化成本', 'GMV', '线索量'),
  enum_selected_advertising_product_v3: tree({
    开屏: ['静态开屏', '动态开屏'],
    信息流: ['竞价信息流', '合约信息流', '直播信息流'],
    搜索: ['品牌专区', '搜索竞价'],
    达人合作: [],
  }),
  enum_selected_budget_department_v2: [
    {code: '1', desc: '市场部'},
    {code: '2', desc: '其他'},
    {code: '3', desc: '电商部', extMap: others},
    {code: '4', desc: '经销商网络部', extMap: cars},
  ],
  enum_oppo_cooperation_business_line: counted('内容营销', '直播', '线下活动'),
  enum_oppo_budget_type: counted('年度预算', '季度预算', '项目预算'),
  enum_oppo_cdc_order_mode: [
    {code: 1, desc: '内容与流量合并下单'},
    {code: 2, desc: '内容与流量分开下单'},
    {code: 3, desc: '经代理商下单'},
  ],
  enum_oppo_cdc_content_and_traffic: [
    {code: 101, desc: '内容'},
    {code: 102, desc: '流量'},
    {code: 3, desc: '自制内容'},
  ],
  enum_oppo_cdc_label: counted('新车上市', '试驾', '车展', '促销'),
  oppoCdcBudgetType: counted('三家都投放', '只投放两家', '只投放一家'),
  oppoCdcBudgetReasonType: counted('价格', '资源不匹配', '效果未达预期', '客户关系'),
};
