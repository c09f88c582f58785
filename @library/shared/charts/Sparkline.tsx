import {useId} from 'react';
import {LinearGradient, Path, Svg} from 'vantel/inner';
import {smoothCurve} from './curve';

export type SparklineProps = {
  values: readonly number[];
  width: number;
  height: number;
  color: string;
  /** The colour of the area below the line, which fades towards the bottom. */
  fill: readonly [color: string, opacity: number];
  /** The values at the bottom and at the top; by default the least and the greatest of `values`. */
  range?: readonly [low: number, high: number];
  lineWidth?: number;
};

const MARGIN = 1;

/** A line chart as small as a line of text, without axes. */
export function Sparkline({
  values,
  width,
  height,
  color,
  fill,
  range: [least, most] = [Math.min(...values), Math.max(...values)],
  lineWidth = 1.5,
}: SparklineProps) {
  const fading = useId();
  const span = most - least;
  const [right, base] = [width - MARGIN, height - MARGIN];
  const points = values.map((value, at) => ({
    x: MARGIN + (at / (values.length - 1)) * (right - MARGIN),
    y: base - (span === 0 ? 0 : (value - least) / span) * (base - MARGIN),
  }));
  const curve = points.length > 1 ? smoothCurve(points) : '';
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <LinearGradient id={fading} colors={[[...fill], [fill[0], 0]]} />
      {curve !== '' && (
        <>
          <Path d={`${curve}V${base}H${MARGIN}Z`} fill={`url(#${fading})`} />
          <Path d={curve} fill="none" stroke={color} strokeWidth={lineWidth} strokeLinecap="round" />
        </>
      )}
    </Svg>
  );
}
