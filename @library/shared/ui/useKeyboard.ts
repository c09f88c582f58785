import {DeviceUtils, watchKeyboard} from '@library/common/nativeServices';
import {latest} from '@library/core/latest';
import {useEffect, useEffectEvent, useState} from 'react';
import {Platform, type ViewProps} from 'react-native';

/** iPhones whose screens have no rounded end below the keyboard. */
const WITHOUT_NOTCH = /^iPhone( (3GS?|4S?|5[cs]?|[678]( Plus)?|6s( Plus)?|SE \((1st|2nd) generation\)))?$/;

/** What a keyboard covers beyond the height that phones of this model tell. */
export function keyboardOffset(model: string): number {
  if (Platform.OS === 'android') return 40;
  return WITHOUT_NOTCH.test(model) ? 0 : -35;
}

export type KeyboardOptions = {
  /** Added on that kind of phone, also while there is no keyboard. */
  offset?: {IOS?: number; Android?: number};
  offsetOf?: (model: string) => number;
  onKeyboardDidShow?: (height: number) => void;
  onKeyboardDidHide?: () => void;
};

/** How much room a page leaves for the keyboard. */
export function useKeyboard({
  offset: {IOS = 0, Android = 0} = {},
  offsetOf = keyboardOffset,
  onKeyboardDidShow,
  onKeyboardDidHide,
}: KeyboardOptions = {}): {keyboardHeight: number} {
  const [height, setHeight] = useState(0);
  const show = useEffectEvent((covered: number, model: string) => {
    const shown = covered + offsetOf(model);
    setHeight(shown);
    onKeyboardDidShow?.(shown);
  });
  const hide = useEffectEvent(() => {
    setHeight(0);
    onKeyboardDidHide?.();
  });
  useEffect(() => {
    // It may be gone again before the phone has told its model.
    const changes = latest();
    const stop = watchKeyboard(async covered => {
      const isLatest = changes.start();
      if (covered === 0) return hide();
      const device = await DeviceUtils.getDeviceInfo().catch(() => undefined);
      if (isLatest()) show(covered, device?.device_type ?? '');
    });
    return () => {
      changes.cancel();
      stop();
    };
  }, []);
  return {keyboardHeight: height + (Platform.OS === 'android' ? Android : IOS)};
}

/** Around tools for a text field: a press on them would take the focus away, and the keyboard with it. */
export const keepsFocus = {onMouseDown: (event: Event) => event.preventDefault()} as ViewProps;
