type Shown = {canGoBack: boolean; url: string};

const shown = new Map<number, () => Shown>();

let tags = 0;
export const newTag = () => (tags += 1);

/** Makes a web view known by its tag, as long as it stands on the screen. */
export function register(tag: number, read: () => Shown) {
  shown.set(tag, read);
  return () => void shown.delete(tag);
}

/** What the phone tells of a web view. One that has gone has no history and no address. */
export const WebViewHelper = {
  ANDROID_DEFAULT_USER_AGENT: navigator.userAgent,
  getWebViewInfo: async (tag: number): Promise<Shown> => shown.get(tag)?.() ?? {canGoBack: false, url: ''},
  canGoBack: async (tag: number) => (await WebViewHelper.getWebViewInfo(tag)).canGoBack,
  /** Browsers bring their own tools. */
  enableWebViewDebug: (_isOn: boolean) => {},
};
