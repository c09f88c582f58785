export const UNKNOWN = '暂无信息';

/** The first four characters of a name, without what ends them but is no letter, digit or ideograph. */
export const logoText = (name?: string | null) =>
  [...(name ?? '')]
    .slice(0, 4)
    .join('')
    .replace(/[^\dA-Za-z\u4E00-\u9FA5]+$/, '') || UNKNOWN;
