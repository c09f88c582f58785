import {useEffect, useEffectEvent, useState} from 'react';
import {AppState, Platform} from 'react-native';

/** Milliseconds after the return to the app in which Android doesn't draw the page yet. */
const TIME_TO_COME_BACK = 500;

/**
 * Loads a web page again if the phone has ended its process, which leaves it blank. It waits until the page is visible.
 */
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

/** The processor of a web page, the same one for its whole life. */
export function useBlackScreenProcessor(reload: () => void): BlackScreenProcessor {
  const [processor] = useState(() => new BlackScreenProcessor());
  const latest = useEffectEvent(reload);
  useEffect(() => {
    processor.init(() => latest());
    return () => processor.release();
  }, [processor]);
  return processor;
}
