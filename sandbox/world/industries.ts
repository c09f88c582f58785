/**
 * Lists trades with their branches and finds a trade by name.
 */
export type Industry = {code: number; name: string; children: readonly {code: number; name: string}[]};

/**
 * Branch codes append a two-digit place: 1901 gives 190101 and 190102.
 */
const industry = (code: number, name: string, ...children: readonly string[]): Industry => ({
  code,
  name,
  children: children.map((child, at) => ({code: code * 100 + at + 1, name: child})),
});

export const industries = [
  industry(1901, '美妆', '护肤', '彩妆'),
  industry(1902, '食品', '零食'),
  industry(1903, '汽车', '整车'),
  industry(1904, '餐饮', '面馆', '火锅'),
  industry(1905, '教育', '职业教育'),
  industry(1906, '游戏', '手机游戏'),
  industry(1907, '家居', '家具'),
  industry(1908, '旅游', '酒店'),
  industry(1909, '其他'),
] as const;

/**
 * Unknown names get 其他, which must therefore stay ninth.
 */
export const findIndustry = (name: string): Industry =>
  industries.find(one => one.name === name) ?? industries[8];
