import {useEffect, useEffectEvent, useState} from 'react';
import {AppState, Platform} from 'react-native';

/** Android draws a page only some time after the app has come back. */
const TIME_TO_COME_BACK = 500;

/** A web page whose process the phone has ended stays blank: it is loaded again as soon as somebody can see it. */
export class BlackScreenProcessor {
  private isGone = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private listening: {remove(): void} | undefined;
  private reloadHandler: (() => void) | undefined;

  init(handler = this.reloadHandler) {
    this.reloadHandler = handler;
    this.listening?.remove();
    this.listening = AppState.addEventListener('change', state => {
      if (state !== 'active' || !this.isGone) return;
      clearTimeout(this.timer);
      if (Platform.OS === 'android') this.timer = setTimeout(this.reload, TIME_TO_COME_BACK);
      else this.reload();
    });
  }

  release() {
    this.listening?.remove();
    clearTimeout(this.timer);
    this.isGone = false;
    this.reloadHandler = undefined;
  }

  setReloadHandler(handler: () => void) {
    this.reloadHandler = handler;
  }

  handleRenderProcessGone = () => {
    if (AppState.currentState === 'active') this.reload();
    else this.isGone = true;
  };

  private reload = () => {
    this.reloadHandler?.();
    this.isGone = false;
  };
}

/** One for the life of a page. */
export function useBlackScreenProcessor(reload: () => void): BlackScreenProcessor {
  const [processor] = useState(() => new BlackScreenProcessor());
  const latest = useEffectEvent(reload);
  useEffect(() => {
    processor.init(() => latest());
    return () => processor.release();
  }, [processor]);
  return processor;
}
