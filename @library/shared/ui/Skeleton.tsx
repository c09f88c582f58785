import {type DimensionValue, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, View} from 'vantel';
import {webStyle} from 'vantel/inner';

/** A grey block. Its place is given in points or in percent of the skeleton. */
export type SkeletonBlock = {
  left?: DimensionValue;
  right?: DimensionValue;
  top?: number;
  width?: DimensionValue;
  height: number;
  radius?: number;
};

export type SkeletonProps = {
  height: number;
  blocks: readonly SkeletonBlock[];
  style?: StyleProp<ViewStyle>;
};

/** Grey blocks in the shape of the content that is being loaded. */
export const Skeleton = ({height, blocks, style}: SkeletonProps) => (
  <View aria-busy style={[{height}, style]}>
    {blocks.map(({left, right, top = 0, width, radius = 8, ...size}, at) => (
      <View
        key={at}
        style={[
          styles.block,
          {
            left: left ?? (right === undefined ? 0 : undefined),
            right: right ?? (width === undefined ? 0 : undefined),
            top,
            width,
            height: size.height,
            borderRadius: radius,
          },
        ]}
      />
    ))}
  </View>
);

const LIGHT = colors.background;
const DARK = '#ECEBEB';

const styles = StyleSheet.create({
  block: webStyle({
    backgroundColor: LIGHT,
    position: 'absolute',
    animationKeyframes: [
      {'0%': {backgroundColor: LIGHT}, '50%': {backgroundColor: DARK}, '100%': {backgroundColor: LIGHT}},
    ],
    animationDuration: '1.6s',
    animationIterationCount: 'infinite',
  }),
});
