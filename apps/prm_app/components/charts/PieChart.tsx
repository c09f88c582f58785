import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

export type PieSlice = {name: string; value: number; color: string};

const LABEL = {width: 80, height: 18};
/** All of it would begin where it ends, which draws nothing. */
const WHOLE = 0.99999;

/** Parts of a whole, each with its name, from the top on. */
export function PieChart({slices, height}: {slices: readonly PieSlice[]; height: number}) {
  const looks = useTheme(pieLooks);
  const [width, setWidth] = useState(0);
  const sum = slices.reduce((total, {value}) => total + value, 0);
  const radius = height * 0.36;
  const center = {x: width / 2, y: height / 2};
  const pointAt = (share: number, distance: number) => ({
    x: center.x + Math.sin(share * 2 * Math.PI) * distance,
    y: center.y - Math.cos(share * 2 * Math.PI) * distance,
  });
  const parts = slices.map((slice, at) => {
    const before = slices.slice(0, at).reduce((total, {value}) => total + value, 0) / sum;
    const share = Math.min(slice.value / sum, WHOLE);
    const from = pointAt(before, radius);
    const to = pointAt(before + share, radius);
    const arc = `A${radius} ${radius} 0 ${share > 0.5 ? 1 : 0} 1 ${to.x} ${to.y}`;
    const middle = before + share / 2;
    const label = pointAt(middle, radius + 12);
    return {
      ...slice,
      path: `M${center.x} ${center.y}L${from.x} ${from.y}${arc}Z`,
      isRight: label.x >= center.x,
      label,
    };
  });
  return (
    <View style={{height}} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
          {parts.map(({name, color, path}) => (
            <Path key={name} d={path} fill={color} stroke="#FFFFFF" strokeWidth={1} />
          ))}
        </Svg>
      )}
      {width > 0 &&
        parts.map(({name, isRight, label}) => (
          <Text
            key={name}
            numberOfLines={1}
            style={[
              looks.label,
              {left: isRight ? label.x : label.x - LABEL.width, top: label.y - LABEL.height / 2},
              !isRight && looks.left,
            ]}
          >
            {name}
          </Text>
        ))}
    </View>
  );
}

const pieLooks = (theme: Theme) =>
  StyleSheet.create({
    label: {
      position: 'absolute',
      width: LABEL.width,
      fontSize: 12,
      lineHeight: LABEL.height,
      color: theme.grey_10,
    },
    left: {textAlign: 'right'},
  });
