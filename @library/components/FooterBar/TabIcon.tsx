/*
 * Draws a tab's icon: the picture if one is given, otherwise a line drawing found by the tab's key
 * and painted in the tab's colour.
 */
import {Path, Svg} from '@platform/components/svg';
import {Image} from 'react-native';

/** The icons by the tabs' keys. That of the open tab is filled. */
const drawings: Readonly<Record<string, string>> = {
  home: 'M4 11.2L12 4l8 7.2V20h-5.5v-5.5h-5V20H4Z',
  dailyAnalysis: 'M4 20V4M4 20h16M8.5 16v-4M12.5 16V8M16.5 16v-6',
  workboard: 'M4 4.5h7v7H4ZM13 4.5h7v7h-7ZM4 13.5h7v6H4ZM13 13.5h7v6h-7Z',
  customer: 'M12 11.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8ZM4.5 20.5a7.5 7.5 0 0 1 15 0Z',
  opportunity: 'M12 3.5a6.5 6.5 0 0 0-3.5 12V18h7v-2.5a6.5 6.5 0 0 0-3.5-12ZM9.5 21h5',
  discover: 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18ZM15.5 8.5l-2 5-5 2 2-5Z',
  message: 'M3.5 4.5h17v12.5h-8L8 20.5V17H3.5Z',
  me: 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18ZM8 13.5a4.5 4.5 0 0 0 8 0',
};

/**
 * Further keys that share a drawing: `discover1` gets that of `discover`.
 */
const aliases: Readonly<Record<string, string>> = {selfDailyAnalysis: 'dailyAnalysis', discover1: 'discover'};

/**
 * `color` needs six hex digits. For the open tab, "#2A55E5" becomes the fill "#2A55E533", whose
 * alpha is 51 of 255, or 20%.
 */
export type TabIconProps = {name: string; color: string; isOpen: boolean; picture?: string};

export function TabIcon({name, color, isOpen, picture}: TabIconProps) {
  // A picture keeps its own colours, so `color` and `isOpen` have no effect on it. An empty string
  // counts as no picture.
  if (picture) return <Image source={{uri: picture}} style={{width: 24, height: 24}} />;
  const key = aliases[name] ?? name;
  // `hasOwn` accepts the table's own keys only, not names that objects inherit. Any other key
  // falls back to the `workboard` drawing.
  const drawing = (Object.hasOwn(drawings, key) && drawings[key]) || drawings['workboard'];
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24">
      <Path
        d={drawing ?? ''}
        fill={isOpen ? `${color}33` : 'none'}
        stroke={color}
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
