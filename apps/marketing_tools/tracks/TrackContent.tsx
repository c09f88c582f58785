import {StyleSheet} from 'react-native';
import {fonts, Progress, Text, type Theme, useTheme, View} from 'vantel';
import {contentLinesOf, durationText} from './text';
import type {VisitorTrack} from './types';
import {CONTENT_TYPE} from './vocabulary';

/** The lines below a track's title: the part that was read, and further data. */
export function TrackContent({track, hasRing = false}: {track: VisitorTrack; hasRing?: boolean}) {
  const looks = useTheme(contentLooks);
  const {contentStyle, progress} = track;
  const duration = durationText(track.duration);
  // A missing progress isn't 0%.
  const percent = progress === undefined ? '--' : `${progress}%`;
  const isRead = contentStyle !== CONTENT_TYPE.BASE && (progress !== undefined || duration !== '');
  return (
    <>
      {isRead && (
        <View style={[looks.line, looks.wrapping]}>
          <Text style={looks.text}>{hasRing ? '阅读进度: ' : '阅读进度'}</Text>
          {hasRing && progress !== undefined && (
            <Progress
              type="circle"
              value={progress}
              canvasWidth={12}
              strokeWidth={2}
              progressBarColor={looks.ring.color}
              progressBarBackground={looks.track.color}
              duration={0}
            />
          )}
          <Text style={looks.text}>{` ${percent} ${duration && `| 用时 ${duration}`}`}</Text>
        </View>
      )}
      {contentLinesOf(track).map(({label, value}, at) => (
        <View key={at} style={looks.line}>
          <Text style={looks.text}>{value === undefined ? label : `${label}: `}</Text>
          {value !== undefined && <Text style={[looks.text, looks.value]}>{value}</Text>}
        </View>
      ))}
    </>
  );
}

const contentLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    line: {flexDirection: 'row', marginTop: 2},
    wrapping: {flexWrap: 'wrap'},
    text: {...fonts.h5, color: theme.color_text_content},
    value: {flex: 1},
  }),
  ring: {color: theme.grey_11},
  track: {color: theme.grey_2},
});
