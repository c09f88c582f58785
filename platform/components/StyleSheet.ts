import type * as ReactNative from 'react-native';
import {StyleSheet as WebStyleSheet} from 'react-native-web';

type Styles = Record<string, object>;
const createNow = WebStyleSheet.create as (styles: Styles) => Styles;

/** Adds each style to the page when it is first used. Adding all of them at once would delay each start. */
function create(styles: Styles): Styles {
  const late: Styles = {};
  for (const [name, style] of Object.entries(styles)) {
    Object.defineProperty(late, name, {
      enumerable: true,
      configurable: true,
      get() {
        const value = createNow({[name]: style})[name];
        Object.defineProperty(late, name, {value, enumerable: true});
        return value;
      },
    });
  }
  return late;
}

/** Half a point if the screen can draw it, which a browser's device view on a computer can't. */
function thinnestLine(): number {
  const probe = document.createElement('i');
  probe.style.borderTop = '0.5px solid';
  document.documentElement.append(probe);
  const drawn = parseFloat(getComputedStyle(probe).borderTopWidth);
  probe.remove();
  return drawn < 1 ? 0.5 : 1;
}

export const StyleSheet = Object.assign(WebStyleSheet, {
  create,
  absoluteFillObject: {position: 'absolute', left: 0, right: 0, top: 0, bottom: 0},
  // A line that is a box must cover a whole pixel wherever it stands, or it is missing in some places.
  hairlineWidth: thinnestLine(),
}) as unknown as typeof ReactNative.StyleSheet;
