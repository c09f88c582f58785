import type {Frame} from './frame';

type Shown = {canGoBack: boolean; url: string};

/** The web views on the screen, by tag. */
const shown = new Map<number, Frame>();

export function register(frame: Frame) {
  shown.set(frame.viewTag, frame);
  return () => void shown.delete(frame.viewTag);
}

export const frameOf = (tag: number) => shown.get(tag);
export const frameIn = (element: HTMLIFrameElement) => [...shown.values()].find(frame => frame.isIn(element));

/** Information about the web views on the screen. One that is closed has no history and no address. */
export const WebViewHelper = {
  ANDROID_DEFAULT_USER_AGENT: navigator.userAgent,
  getWebViewInfo: async (tag: number): Promise<Shown> => frameOf(tag)?.state() ?? {canGoBack: false, url: ''},
  canGoBack: async (tag: number) => (await WebViewHelper.getWebViewInfo(tag)).canGoBack,
  /** Has no effect: browsers have tools of their own. */
  enableWebViewDebug: (_isOn: boolean) => {},
};
