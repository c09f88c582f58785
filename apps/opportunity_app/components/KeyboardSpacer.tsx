import {DeviceUtils, watchKeyboard} from '@library/common/nativeServices';
import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import {useEffect, useState} from 'react';
import {Platform, type StyleProp, type ViewStyle} from 'react-native';
import {View} from 'vantel';
import {settings} from '../settings';

/** iPhones whose screens have no rounded end below the keyboard. */
const WITHOUT_NOTCH = /^iPhone( (3GS?|4S?|5[cs]?|[678]( Plus)?|6s( Plus)?|SE \((1st|2nd) generation\)))?$/;

function offsetOf(model: string): number {
  if (settings.highKeyboardModels.split(',').includes(model || '-')) return 90;
  if (Platform.OS === 'android') return 40;
  return WITHOUT_NOTCH.test(model) ? 0 : -35;
}

type KeyboardSpacerProps = {
  topInsets?: number;
  keyBoardChanged?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Lets the last fields of a page be scrolled above the keyboard. */
export function KeyboardSpacer({
  topInsets = -SAFE_AREA_CONSTANTS.bottom_height,
  keyBoardChanged,
  style,
}: KeyboardSpacerProps) {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    let isThere = true;
    const stop = watchKeyboard(async keyboard => {
      const {device_type: model = ''} = keyboard ? await DeviceUtils.getDeviceInfo() : {};
      if (!isThere) return;
      const next = keyboard ? Math.max(0, keyboard + offsetOf(model) + topInsets) : 0;
      setHeight(next);
      keyBoardChanged?.(next);
    });
    return () => {
      isThere = false;
      stop();
    };
  }, [topInsets, keyBoardChanged]);
  return <View style={[{height, width: '100%'}, grows, style]} />;
}

const grows = {transitionProperty: 'height', transitionDuration: '500ms'} as ViewStyle;
