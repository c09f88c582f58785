import {colors, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

const signs: Readonly<Record<number, {label: string; path: string; color: string}>> = {
  1: {
    label: '男',
    path: 'M10 9.2a3.8 3.8 0 1 1-7.6 0a3.8 3.8 0 1 1 7.6 0M8.9 6.5L13 2.4M9.6 2h3.6v3.6',
    color: '#3388FF',
  },
  2: {
    label: '女',
    path: 'M11.3 5.5a3.8 3.8 0 1 1-7.6 0a3.8 3.8 0 1 1 7.6 0M7.5 9.3v4.7M5.3 11.7h4.4',
    color: colors.danger_5,
  },
};

/** Draws nothing if the gender isn't known. */
export function GenderIcon({gender = 0}: {gender?: number | undefined}) {
  const sign = signs[gender];
  if (!sign) return null;
  return (
    <View accessibilityRole="image" accessibilityLabel={sign.label}>
      <Svg width={15} height={15} viewBox="0 0 15 15">
        <Path d={sign.path} fill="none" stroke={sign.color} strokeWidth={1.5} />
      </Svg>
    </View>
  );
}
