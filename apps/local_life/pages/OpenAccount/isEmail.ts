/** Names and hosts may be written in Chinese. */
export const isEmail = (text: string) =>
  /^[\w.\u4E00-\u9FA5-]+@[\w.\u4E00-\u9FA5-]+\.[A-Za-z\u4E00-\u9FA5]+$/.test(text);
