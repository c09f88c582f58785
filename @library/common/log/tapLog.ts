import type {ScreenNode} from '@platform/presses';
import {DeviceEventEmitter} from 'react-native';
import {AppLog, LogTag} from './appLog';

const labelOf = ({text, icon, image}: ScreenNode): string | undefined =>
  text ?? (icon ? `Icon ${icon}` : image && `Image ${image}`);

/** In order, up to the first child that has a name itself: what stands beside a name says no more. */
function labelsBelow(node: ScreenNode): string[] {
  const labels: string[] = [];
  for (let child = node.firstChild(); child; child = child.nextSibling()) {
    const label = labelOf(child);
    if (label !== undefined) return [...labels, label];
    labels.push(...labelsBelow(child));
  }
  return labels;
}

/** Writes down what the user presses. */
export function logPresses() {
  return DeviceEventEmitter.addListener('PRESS_EVENT', (pressed: ScreenNode) => {
    try {
      const own = labelOf(pressed);
      const labels = own === undefined ? labelsBelow(pressed) : [own];
      AppLog.info(LogTag.USER_EVENT, 'onPress', labels.join(',') || 'Unknown');
    } catch {
      // What can't be read isn't logged.
    }
  });
}
