/** On for `true` and for any text that isn't empty, even "false", because links only have texts. */
type Switch = boolean | string;

export type CommonWebViewParams = {
  url: string;
  /** Replaces the web page's own title. */
  title?: string;
  /** The following three are on by default. */
  useBackHeader?: Switch;
  useSafeHeader?: Switch;
  useSafeFooter?: Switch;
  /** Headers for the first request, if the page is one of the maker's. */
  webViewHeaders?: Readonly<Record<string, string>>;
  moreMenu?: Switch;
  /**
   * Three ways to give the session to one of the maker's pages: in its address, in two cookies, or with
   * `webViewHeaders`.
   */
  urlWithTokenSuffix?: Switch;
  withZornCookie?: Switch;
  /** Further fields for these cookies. */
  cookieOptions?: Readonly<Record<string, unknown>>;
  /** Further entries for the address. */
  urlSuffixParams?: Readonly<Record<string, unknown>>;
  /**
   * Shows the page only in the company's network. With `useChinaNode` the connection must also go through that node.
   */
  innerNetwork?: Switch;
  useChinaNode?: Switch;
  useNorrvikBridge?: Switch;
  /** Loads the page again on another day, as it shows figures of today. */
  isOfToday?: Switch;
  /** On by default. */
  showProgress?: Switch;
};
