/** On when it is true or any text that isn't empty, "false" included: links know only texts. */
type Switch = boolean | string;

export type CommonWebViewParams = {
  url: string;
  /** In place of the web page's own title. */
  title?: string;
  /** These three are on unless they are refused. */
  useBackHeader?: Switch;
  useSafeHeader?: Switch;
  useSafeFooter?: Switch;
  /** Sent with the first request of the maker's page. */
  webViewHeaders?: Readonly<Record<string, string>>;
  moreMenu?: Switch;
  /** Three ways to hand the session to the maker's page: in its address, in two cookies, or as `webViewHeaders`. */
  urlWithTokenSuffix?: Switch;
  withZornCookie?: Switch;
  /** Further fields of those cookies. */
  cookieOptions?: Readonly<Record<string, unknown>>;
  /** Further entries for the address. */
  urlSuffixParams?: Readonly<Record<string, unknown>>;
  /** Only the company's own network shows the page; with `useChinaNode` only through that node. */
  innerNetwork?: Switch;
  useChinaNode?: Switch;
  useNorrvikBridge?: Switch;
  /** On unless it is refused. */
  showProgress?: Switch;
};
