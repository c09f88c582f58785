/** The kinds of scanned codes. */
export const bizTypes = {h5: 'h5', appLinkZorn: 'zorn_link', appLink: 'app_link', text: 'text'} as const;
export type BizType = (typeof bizTypes)[keyof typeof bizTypes];

export const bizTypeDesc: Readonly<Record<BizType, string>> = {
  h5: '打开链接',
  zorn_link: '打开Pellumo页面',
  app_link: '打开外部页面',
  text: '识别文字',
};
