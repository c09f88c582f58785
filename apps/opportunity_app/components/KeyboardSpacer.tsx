import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import {highKeyboardOffset, useKeyboard} from '@library/shared/ui';
import {View} from 'vantel';
import {webStyle} from 'vantel/inner';

/** Room as high as the keyboard, so that the last fields of a page can be scrolled above it. */
export function KeyboardSpacer() {
  const {keyboardHeight} = useKeyboard({offsetOf: highKeyboardOffset});
  return <View style={[{height: Math.max(0, keyboardHeight - SAFE_AREA_CONSTANTS.bottom_height)}, grows]} />;
}

const grows = webStyle({width: '100%', transitionProperty: 'height', transitionDuration: '500ms'});
