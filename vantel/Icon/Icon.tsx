import {Path, Svg} from '@platform/components/svg';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {type IconDrawing, type IconName, kitIconSet} from './iconSet';
import type {Kit} from '../core/kit';
import type {Theme} from '../theme/tokens';

export type IconProps = {
  name: IconName;
  size?: 'sm' | 'md' | 'lg' | number;
  color?: string;
  fillColor?: string;
  strokeColor?: string;
  style?: StyleProp<ViewStyle>;
};

const wholeTheme = (theme: Theme) => theme;

const TURNING = new Set<IconName>(['loading', 'loading-part']);

export const makeIcon = ({useTheme}: Pick<Kit, 'useTheme'>) =>
  function Icon({name, size = 'md', color = '#34333B', fillColor, strokeColor, style}: IconProps) {
    const theme = useTheme(wholeTheme);
    const drawing: IconDrawing | undefined = Object.hasOwn(kitIconSet, name) ? kitIconSet[name] : undefined;
    if (!drawing) return <View style={style} />;

    const side = typeof size === 'number' ? size : theme[`icon_${size}_size`];
    const picture = (
      <Svg name={name} width={side} height={side} viewBox="0 0 24 24">
        {drawing.faint && <Path d={drawing.faint} fill="#BCBBC3" />}
        {drawing.fill && <Path d={drawing.fill} fill={fillColor ?? color} />}
        {drawing.stroke && (
          <Path
            d={drawing.stroke}
            fill="none"
            stroke={strokeColor ?? color}
            strokeWidth={1.6}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
        {drawing.mark && (
          <Path d={drawing.mark} fill="none" stroke="#FFFFFF" strokeWidth={1.8} strokeLinecap="round" />
        )}
      </Svg>
    );
    return (
      <View style={style}>
        {/*
         * In a box of its own size, so that it turns around its centre even if the page makes the view around it wider.
         */}
        {TURNING.has(name) ? (
          <View style={[styles.turning, {width: side, height: side}]}>{picture}</View>
        ) : (
          picture
        )}
      </View>
    );
  };

const styles = StyleSheet.create({
  turning: webStyle({
    animationKeyframes: {from: {transform: 'rotate(0deg)'}, to: {transform: 'rotate(360deg)'}},
    animationDuration: '1s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  }),
});
