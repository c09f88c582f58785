import type {EnumLists, SystemEnumItem} from '@library/shared/enums';
import {industries} from '../industries';

const counted = (first: number, ...texts: readonly string[]): SystemEnumItem[] =>
  texts.map((desc, at) => ({code: first + at, desc}));

/** The category of strategies for budgets, which has five of its own below it. */
const BUDGET = 30;

export const strategyEnums: EnumLists = {
  strategyType: counted(701, '行业解法', '产品玩法', '节点营销'),
  strategyCategory: [
    {code: 10, desc: '人群', children: counted(11, '人群圈选', '人群拓展')},
    {code: 20, desc: '素材', children: counted(21, '选题', '脚本', '剪辑')},
    {code: BUDGET, desc: '预算', children: counted(31, '预算分配', '出价', '冷启动', '放量', '控本')},
  ],
  strategyBusinessIndustry: industries.map(({code, name, children}): SystemEnumItem => ({
    code,
    desc: name,
    children: children.map((child): SystemEnumItem => ({code: child.code, desc: child.name})),
  })),
  strategyCustomerType: counted(101, '品牌直客', '效果直客', '代理商'),
  strategyMarketingScenario: counted(201, '新品上市', '大促', '日常经营'),
  strategyProductType: counted(301, '爆品', '新品', '长尾品'),
  strategyCustomerLevel: counted(401, '头部', '腰部', '长尾'),
  strategyMerchantType: counted(501, '旗舰店', '专营店', '个人店'),
  strategyOpenType: counted(601, '自助开户', '代开户'),
  strategyOperationTag: counted(1, '置顶', '精选', '热门', '最新'),
  outsideVisible: counted(1, '对外可见', '仅内部'),
};
