import {type Point, smoothCurve} from '@library/shared/charts';
import {Path, Svg} from 'vantel/inner';
import {type DrawnSeries, OTHER_COLOR} from './daySeries';

type PlotProps = {
  series: readonly DrawnSeries[];
  width: number;
  height: number;
  area: {left: number; right: number; top: number; bottom: number};
  stepWidth: number;
  isStacked: boolean;
  touchedX: number | undefined;
  xOf: (at: number) => number;
  yOf: (value: number, isRight: boolean | undefined) => number;
};

const MOST_BAR_WIDTH = 24;

/** The bars, and above them the areas and lines. */
export function Plot({series, width, height, area, stepWidth, isStacked, touchedX, xOf, yOf}: PlotProps) {
  const bars = series.filter(({kind}) => kind === 'bar');
  const lines = series.filter(({kind, spans}) => kind !== 'bar' && spans.length > 0);
  const beside = isStacked ? 1 : Math.max(bars.length, 1);
  const barWidth = Math.min(stepWidth * 0.6, MOST_BAR_WIDTH) / beside;
  const pointsOf = ({spans, isRight}: DrawnSeries, end: 'from' | 'to'): Point[] =>
    spans.map(span => ({x: xOf(span.at), y: yOf(span[end], isRight)}));
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      {[area.top, (area.top + area.bottom) / 2, area.bottom].map(y => (
        <Path
          key={y}
          d={`M${area.left} ${y}H${area.right}`}
          stroke="#E5E3EC"
          strokeWidth={0.5}
          strokeDasharray="3 3"
        />
      ))}
      {touchedX !== undefined && (
        <Path d={`M${touchedX} ${area.top}V${area.bottom}`} stroke="#C9C8D1" strokeWidth={1} />
      )}
      {bars.map(({key, color = OTHER_COLOR, spans, isRight}, place) => {
        const left = (isStacked ? 0 : place) * barWidth - (barWidth * beside) / 2;
        const path = spans.map(
          ({at, from, to}) =>
            `M${xOf(at) + left} ${yOf(from, isRight)}V${yOf(to, isRight)}h${barWidth}V${yOf(from, isRight)}Z`,
        );
        return <Path key={key} d={path.join('')} fill={color} />;
      })}
      {lines.map(one => {
        const {key, color = OTHER_COLOR, kind, isDashed} = one;
        const line = smoothCurve(pointsOf(one, 'to'));
        const ground = smoothCurve(pointsOf(one, 'from').toReversed());
        return [
          kind === 'area' && (
            <Path
              key={`${key} area`}
              d={`${line}L${ground.slice(1)}Z`}
              fill={color + (isStacked ? '80' : '26')}
            />
          ),
          <Path
            key={key}
            d={line}
            fill="none"
            stroke={color}
            strokeWidth={one.spans.length === 1 ? 4 : 1.5}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeDasharray={isDashed ? '4 3' : undefined}
          />,
        ];
      })}
    </Svg>
  );
}
