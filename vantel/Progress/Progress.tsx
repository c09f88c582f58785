import {prefersStillness} from '@platform/motion/reducedMotion';
import {Circle, Svg} from '@platform/components/svg';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import {TextNode} from '../core/children';
import {
  barColor,
  doneOf,
  type Progressing,
  type ProgressStatus,
  ratioText,
  type SuccessConfig,
} from './rules';
import type {Kit} from '../core/kit';

export type ProgressProps = {
  type?: 'line' | 'circle';
  value?: number;
  min?: number;
  max?: number;
  status?: ProgressStatus;
  successConfig?: SuccessConfig;
  progressBarColor?: string;
  progressBarBackground?: string;
  strokeWidth?: number;
  strokeLinecap?: 'square' | 'round';
  /** The length of a bar. */
  width?: number;
  /** The diameter of a ring. */
  canvasWidth?: number;
  direction?: 'clockwise' | 'counter-clockwise';
  showRatio?: boolean;
  tips?: ReactNode;
  /** Milliseconds of the animation to a new value. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  className?: string;
};

type Drawing = Omit<ProgressProps, 'type'> &
  Pick<Kit, 'classOf'> & {progress: Progressing; color: string; duration: number};

const TRACK = '#F3F2FA';

function Line({classOf, progress, color, duration, width = 200, ...props}: Drawing) {
  const {strokeLinecap, progressBarBackground = TRACK, showRatio, tips, style} = props;
  const strokeWidth = props.strokeWidth || 4;
  const borderRadius = strokeLinecap === 'round' ? strokeWidth / 2 : 0;
  const moving = webStyle({transitionProperty: 'width', transitionDuration: `${duration}ms`});
  return (
    <View style={[styles.row, style]}>
      <View
        style={[
          classOf('progress-line'),
          {width, height: strokeWidth, borderRadius, backgroundColor: progressBarBackground},
        ]}
      >
        <View
          style={[
            classOf('progress-line-bar'),
            {width: `${doneOf(progress) * 100}%`, height: strokeWidth, borderRadius, backgroundColor: color},
            moving,
          ]}
        />
      </View>
      {showRatio && (
        <Text style={[classOf('progress-line-ratio'), styles.text, styles.ratio]}>{ratioText(progress)}</Text>
      )}
      <TextNode style={[classOf('progress-line-tips'), styles.text, styles.tips]}>{tips}</TextNode>
    </View>
  );
}

function Ring({classOf, progress, color, duration, canvasWidth = 100, ...props}: Drawing) {
  const {strokeLinecap, progressBarBackground = TRACK, direction, showRatio, style} = props;
  const strokeWidth = props.strokeWidth || 6;
  const r = (canvasWidth - strokeWidth) / 2;
  const around = 2 * Math.PI * r;
  const open = around * (1 - doneOf(progress));
  const ring = {cx: canvasWidth / 2, cy: canvasWidth / 2, r, fill: 'none', strokeWidth};
  return (
    <View style={[styles.ring, {minWidth: canvasWidth, minHeight: canvasWidth}, style]}>
      <View style={[classOf('progress-circle'), styles.fromTop]}>
        <Svg width={canvasWidth} height={canvasWidth} viewBox={`0 0 ${canvasWidth} ${canvasWidth}`}>
          <Circle {...ring} stroke={progressBarBackground} />
          <Circle
            {...ring}
            stroke={color}
            strokeLinecap={strokeLinecap}
            strokeDasharray={`${around}, ${around}`}
            style={{
              strokeDashoffset: direction === 'counter-clockwise' ? -open : open,
              transition: `stroke-dashoffset ${duration}ms`,
            }}
          />
        </Svg>
      </View>
      {showRatio && (
        <View style={styles.centre}>
          <Text style={[classOf('progress-circle-ratio'), styles.text]}>{ratioText(progress)}</Text>
        </View>
      )}
    </View>
  );
}

/** How far something is, as a bar or a ring, in the colour of its status. */
export const makeProgress = ({useTheme, classOf}: Kit) =>
  function Progress({
    type = 'line',
    value = 0,
    min = 0,
    max = 100,
    status,
    className,
    ...props
  }: ProgressProps) {
    const progress = {value, min, max, status: status ?? 'initial', ...props};
    const theme = useTheme(all => all);
    const drawing = {
      ...props,
      classOf,
      style: [classOf('progress', className), props.style],
      progress,
      color: barColor(theme, progress),
      duration: prefersStillness() ? 0 : (props.duration ?? 500),
    };
    return type === 'circle' ? <Ring {...drawing} /> : <Line {...drawing} />;
  };

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  text: {marginHorizontal: 3, color: '#333333', fontSize: 12, lineHeight: 12},
  ratio: {minWidth: 38, textAlign: 'right'},
  tips: {flexShrink: 1, lineHeight: 18},
  ring: {alignItems: 'center', justifyContent: 'center'},
  fromTop: {transform: [{rotate: '-90deg'}]},
  centre: {...StyleSheet.absoluteFillObject, alignItems: 'center', justifyContent: 'center'},
});
