import type {ScreenNode} from '@platform/touch/presses';
import {DeviceEventEmitter} from 'react-native';
import {AppLog, LogTag} from './appLog';

const labelOf = ({text, icon, image}: ScreenNode): string | undefined =>
  text ?? (icon ? `Icon ${icon}` : image && `Image ${image}`);

/** The texts in the pressed element, in order, up to the first child with a name: that is enough to recognise it. */
function labelsBelow(node: ScreenNode): string[] {
  const labels: string[] = [];
  for (let child = node.firstChild(); child; child = child.nextSibling()) {
    const label = labelOf(child);
    if (label !== undefined) return [...labels, label];
    labels.push(...labelsBelow(child));
  }
  return labels;
}

/** Writes each press of the user into the phone's log. */
export function logPresses() {
  return DeviceEventEmitter.addListener('PRESS_EVENT', (pressed: ScreenNode) => {
    try {
      const own = labelOf(pressed);
      const labels = own === undefined ? labelsBelow(pressed) : [own];
      AppLog.info(LogTag.USER_EVENT, 'onPress', labels.join(',') || 'Unknown');
    } catch {
      // A press that can't be described isn't logged.
    }
  });
}
