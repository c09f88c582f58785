import {processColor} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';

/** A colour with an opacity between 0 and 1. */
export function withOpacity(color: string, opacity: number): string {
  const value = processColor(color);
  if (typeof value !== 'number') return color;
  const [red, green, blue] = [16, 8, 0].map(bits => (value >>> bits) & 255);
  return `rgba(${red}, ${green}, ${blue}, ${opacity})`;
}

/** A gradient from one colour at the left or the top to another. */
export const fadeAcross = (from: string, to: string, towards: 'right' | 'bottom' = 'right') =>
  webStyle({backgroundImage: `linear-gradient(to ${towards}, ${from}, ${to})`});
