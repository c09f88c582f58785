import {useId} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';
import {Circle, LinearGradient, Path, Svg} from 'vantel/inner';

/** A target, open at the upper right, with a line to its centre. */
export function FestivalTargetIcon() {
  const fading = useId();
  const stroke = `url(#${fading})`;
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16">
      <LinearGradient id={fading} colors={[[colors.info_6], [colors.info_6, 0]]} />
      {[6.5, 4.2, 2].map(r => (
        <Circle
          key={r}
          cx={8}
          cy={8}
          r={r}
          fill="none"
          stroke={stroke}
          strokeWidth={1.3}
          strokeDasharray={`${r * 4.7} ${r * 1.6}`}
        />
      ))}
      <Path d="M8 8L14 2" fill="none" stroke={colors.info_6} strokeWidth={1.2} strokeLinecap="round" />
    </Svg>
  );
}

const OUTLINE = 'M8 0.5H343V5H350.5V13H347V23H350.5V31H343V35.5H8V31H0.5V23H4V13H0.5V5H8Z';
const INNER = 'M11 3.5H340V8H347.5V10H344V26H347.5V28H340V32.5H11V28H3.5V26H7V10H3.5V8H11Z';
const squares = [
  [colors.danger_7, 'M2.5 2.5h4v4h-4ZM2.5 29.5h4v4h-4Z'],
  ['#FFAB13', 'M344.5 2.5h4v4h-4ZM344.5 29.5h4v4h-4Z'],
] as const;

/** The frame of a spring couplet, stretched to this size. */
export function SpringFestivalBorder({width, height}: {width: number; height: number}) {
  const [ground, edge] = [useId(), useId()];
  return (
    <Svg width={width} height={height} viewBox="0 0 351 36" preserveAspectRatio="none" style={behind}>
      <LinearGradient id={ground} colors={[[colors.white], ['#FFEDE0']]} />
      <LinearGradient id={edge} isAcross colors={[[colors.danger_7], ['#FFAE12']]} />
      <Path d={OUTLINE} fill={`url(#${ground})`} stroke={`url(#${edge})`} />
      <Path d={INNER} fill="none" stroke="#FCDACC" strokeWidth={0.5} />
      {squares.map(([color, d]) => (
        <Path key={color} d={d} fill="none" stroke={color} strokeWidth={0.8} />
      ))}
    </Svg>
  );
}
const behind = {position: 'absolute', left: 0, top: 0, height: '100%'} as const;

/** A string of firecrackers, hanging from the corner. */
export const Firecrackers = () => (
  <Svg width={16} height={34} viewBox="0 0 16 34" style={{position: 'absolute', left: -4, top: -6}}>
    <Path d="M8 0V34" stroke="#FFAE12" strokeWidth={1} />
    {[3, 10, 17, 24].map(y => (
      <Path
        key={y}
        d={`M6.5 ${y}L2 ${y + 5}M9.5 ${y}L14 ${y + 5}`}
        stroke={colors.danger_7}
        strokeWidth={3.4}
        strokeLinecap="round"
      />
    ))}
  </Svg>
);

/** The character for luck, on the red paper that hangs on doors. */
export const FuWord = () => (
  <View style={styles.paper}>
    <Text style={styles.luck}>福</Text>
  </View>
);

export const SpringFestivalName = () => <Text style={styles.name}>春节</Text>;

const styles = StyleSheet.create({
  paper: {
    width: 17,
    height: 17,
    marginHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.danger_7,
    transform: [{rotate: '45deg'}],
  },
  luck: {fontSize: 11, lineHeight: 14, color: '#FFD98A', transform: [{rotate: '-45deg'}]},
  name: {fontSize: 15, fontWeight: 'bold', fontStyle: 'italic', color: colors.danger_7},
});
