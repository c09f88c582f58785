import createCode from 'qrcode-generator';
import type {ImageURISource} from 'react-native';
import {colors} from 'vantel';

export type CodeOptions = {
  color?: string;
  /** How much of the code may be hidden for readers to understand it: 7, 15, 25 or 30 %. */
  level?: 'L' | 'M' | 'Q' | 'H';
  /** The width of the white edge in dots. Without an edge, readers don't find the code. */
  edge?: number;
};

/** A picture of the QR code for a text. */
export function qrCodePicture(
  text: string,
  {color = colors.black, level = 'M', edge = 2}: CodeOptions = {},
): ImageURISource {
  const code = createCode(0, level);
  // The library takes one byte from each character, so the text is encoded first.
  code.addData(String.fromCharCode(...new TextEncoder().encode(text)));
  code.make();
  const count = code.getModuleCount();
  const places = Array.from({length: count}, (_, at) => at);
  const dots = places.flatMap(y => places.filter(x => code.isDark(y, x)).map(x => `M${x} ${y}h1v1h-1z`));
  const side = count + 2 * edge;
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${side * 8}" height="${side * 8}" viewBox="${-edge} ${-edge} ${side} ${side}" shape-rendering="crispEdges">` +
    `<path d="M${-edge} ${-edge}h${side}v${side}h${-side}z" fill="#fff"/><path d="${dots.join('')}" fill="${color}"/></svg>`;
  return {uri: `data:image/svg+xml,${encodeURIComponent(drawing)}`};
}
