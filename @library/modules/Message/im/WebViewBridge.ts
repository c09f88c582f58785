import type {WebViewHandle} from '@library/components/Webview';
import {
  type ImBridgeCall,
  type ImBridgeMessage,
  KEEP_ALIVE_TIMEOUT,
  RNWebViewBridgeEvent,
  SUCCESS_CODE,
} from './protocol';

const {BRIDGE_READY_EVENT, BRIDGE_ERROR_EVENT, BRIDGE_KEEP_ALIVE_EVENT} = RNWebViewBridgeEvent;

type Waiting = {resolve: (data: unknown) => void; reject: (reason: unknown) => void};
type Listener = (data: unknown) => void;
type Page = Pick<WebViewHandle, 'injectJavaScript' | 'reload'>;

/** Milliseconds after which a loaded page that takes no calls is loaded again: it may be a server's error page. */
const TIME_TO_BE_READY = 10_000;

/**
 * Calls the functions of a web page and receives its events. If the page doesn't respond any more, it is loaded again.
 */
export class WebViewBridge {
  private isReady = false;
  private callId = 0;
  private readonly promises = new Map<number, Waiting>();
  private listeners: readonly (readonly [name: string, listener: Listener])[] = [];
  private webView: Page | null = null;
  private keepAliveTimer: ReturnType<typeof setTimeout> | undefined;
  private readyTimer: ReturnType<typeof setTimeout> | undefined;
  private reloadHandler: (() => void) | undefined;

  constructor(private readonly injectFuncName: string) {}

  /** Whether the page can be called. */
  get bridgeReady() {
    return this.isReady;
  }

  /** The handler decides whether to load the page, because it knows whether that is happening already. */
  setReloadHandler(handler: (() => void) | undefined) {
    this.reloadHandler = handler;
  }

  /** Loads the page again at the user's wish. */
  loadAgain() {
    this.reloadHandler?.();
  }

  /** A new page has started. It can't be called before it says so. */
  pageStarted() {
    this.isReady = false;
  }

  /** A page has loaded. Open calls to the former one fail. */
  init(webView: Page) {
    this.failWaiting();
    clearTimeout(this.readyTimer);
    this.readyTimer = setTimeout(() => this.isReady || webView.reload(), TIME_TO_BE_READY);
    this.webView = webView;
    this.invoke(BRIDGE_READY_EVENT).catch(() => {});
  }

  invoke(name: string, args?: readonly unknown[]): Promise<unknown> {
    return new Promise((resolve, reject) => {
      if (!this.webView) return reject('bridge not ready');
      this.callId += 1;
      this.promises.set(this.callId, {resolve, reject});
      const call: ImBridgeCall = {name, ...(args && {args}), callId: this.callId, type: 'callback'};
      this.webView.injectJavaScript(`window.${this.injectFuncName}(${JSON.stringify(call)})`);
    });
  }

  /** An object with all functions of the page. */
  getDelegate<Functions extends object>(): Functions {
    const call = (name: string, args: readonly unknown[]) => {
      if (!this.isReady) throw new Error('bridge not ready');
      return this.invoke(name, args);
    };
    return new Proxy({} as Functions, {
      get:
        (_, name) =>
        (...args: readonly unknown[]) =>
          call(String(name), args),
    });
  }

  handleMessage({type, name = '', callId = 0, res}: ImBridgeMessage) {
    if (type === 'event') this.hear(name, res?.data);
    if (type !== 'callback') return;
    const waiting = this.promises.get(callId);
    this.promises.delete(callId);
    if (res?.code === SUCCESS_CODE) waiting?.resolve(res.data);
    else waiting?.reject(res?.message);
  }

  destroy() {
    this.failWaiting();
    clearTimeout(this.readyTimer);
    this.callId = 0;
    this.isReady = false;
  }

  addEventListener(name: string, listener: Listener) {
    this.listeners = [...this.listeners, [name, listener]];
  }

  removeEventListener(name: string, listener: Listener) {
    this.listeners = this.listeners.filter(one => one[0] !== name || one[1] !== listener);
  }

  private hear(name: string, data: unknown) {
    if (name === BRIDGE_KEEP_ALIVE_EVENT) return this.waitForNextSign();
    if (name === BRIDGE_READY_EVENT) this.isReady = true;
    if (name === BRIDGE_ERROR_EVENT) this.isReady = false;
    for (const [heard, listener] of this.listeners) if (heard === name) listener(data);
  }

  private waitForNextSign() {
    clearTimeout(this.keepAliveTimer);
    this.keepAliveTimer = setTimeout(() => {
      this.isReady = false;
      this.webView?.reload();
      console.warn('bridge keep alive timeout');
    }, 2 * KEEP_ALIVE_TIMEOUT);
  }

  private failWaiting() {
    const waiting = [...this.promises.values()];
    this.promises.clear();
    for (const {reject} of waiting) reject('bridge destroyed');
  }
}
