import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native';
import {webStyle} from 'vantel/inner';

type Point = {x: number; y: number};

/** The colours of a gradient in the browser's syntax. A single colour fills the whole view. */
function colorStops(colors: readonly string[], places: readonly number[] = []): string {
  const stops = colors.map((color, at) => {
    const place = places[at];
    return place === undefined ? color : `${color} ${place * 100}%`;
  });
  return (stops.length === 1 ? [...stops, ...stops] : stops).join(', ');
}

const background = (image: string | undefined) => webStyle({backgroundImage: image});

export type LinearGradientProps = ViewProps & {
  colors: readonly string[];
  /** The position of each colour, from 0 to 1. */
  locations?: readonly number[];
  /** From 0 to 1, counted from the upper left corner. */
  start?: Point;
  end?: Point;
  useAngle?: boolean;
  /** In degrees, clockwise; 0 points up. */
  angle?: number;
};

const angleBetween = (start: Point, end: Point) =>
  (Math.atan2(end.x - start.x, start.y - end.y) * 180) / Math.PI;

export function LinearGradient({
  colors,
  locations,
  start = {x: 0.5, y: 0},
  end = {x: 0.5, y: 1},
  useAngle = false,
  angle = 0,
  style,
  ...props
}: LinearGradientProps) {
  const direction = useAngle ? angle : angleBetween(start, end);
  const image =
    colors.length > 0 ? `linear-gradient(${direction}deg, ${colorStops(colors, locations)})` : undefined;
  return <View {...props} style={[style, background(image)]} />;
}

export type RadialGradientProps = ViewProps & {
  colors?: readonly string[];
  stops?: readonly number[];
  /** In points from the upper left corner; by default the middle. */
  center?: readonly [number, number];
  radius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Nothing uses it yet. */
export function RadialGradient({
  colors = [],
  stops,
  center,
  radius,
  children,
  ...props
}: RadialGradientProps) {
  const size = radius === undefined ? 'closest-side' : `${radius}px`;
  const place = center ? `${center[0]}px ${center[1]}px` : 'center';
  const image =
    colors.length > 0
      ? `radial-gradient(circle ${size} at ${place}, ${colorStops(colors, stops)})`
      : undefined;
  return (
    <View {...props}>
      <View style={[StyleSheet.absoluteFill, background(image)]} />
      {children}
    </View>
  );
}
