export type MicroAppRegisterEntry = {
  id: number;
  name: string;
  name_alias: string;
  type: 'zorn' | 'micro';
};

const rows: readonly [name: string, alias: string][] = [
  ['common', 'Zorn 公共资源包'],
  ['marketing_service', '营销宝典'],
  ['marketing_tools', '销售工具包'],
  ['ka', '四大行业'],
  ['local_life', '本地生活'],
  ['crm', '客户关系管理'],
  ['signin', '签到打卡'],
  ['agent', '代理商优化师'],
  ['local_life_homepage', '本地生活首页'],
  ['local_life_innovation', '创新业务'],
];

/** The apps from which the debug tools let a developer choose. */
export const microAppRegister: readonly MicroAppRegisterEntry[] = rows.map(([name, name_alias], at) => ({
  id: at + 1,
  name,
  name_alias,
  type: name === 'common' ? 'zorn' : 'micro',
}));
