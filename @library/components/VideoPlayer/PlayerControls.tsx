import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';
import {FullScreenIcon, PlayIcon, SoundIcon} from './PlayIcon';
import type {PlayerStyles} from './playerStyles';
import {type PlayRate, rateLabel} from './rates';
import {RatePanel} from './RatePanel';
import {SeekBar} from './SeekBar';

type PlayerControlsProps = {
  isPlaying: boolean;
  /** The position in seconds, and as a part of the film from 0 to 1. */
  time: number;
  progress: number;
  /** The player is turned and fills the screen. */
  isTurned: boolean;
  customStyles: PlayerStyles;
  onPlayPress: () => void;
  onSeek: (progress: number, isHeld: boolean) => void;
  rate: PlayRate;
  /** Without it the user can't change the speed. */
  onRateChange: ((rate: PlayRate) => void) | undefined;
  isMuted: boolean;
  onMutePress: (() => void) | undefined;
  onFullScreenPress: (() => void) | undefined;
};

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');
export const clockOf = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** The bar with the controls at the bottom of a film. */
export function PlayerControls({
  isPlaying,
  time,
  progress,
  isTurned,
  customStyles,
  onPlayPress,
  onSeek,
  rate,
  onRateChange,
  isMuted,
  onMutePress,
  onFullScreenPress,
}: PlayerControlsProps) {
  const [isChoosingRate, setChoosingRate] = useState(false);
  return (
    <>
      {isChoosingRate && (
        <RatePanel
          rate={rate}
          onClose={() => setChoosingRate(false)}
          onChoose={chosen => {
            setChoosingRate(false);
            onRateChange?.(chosen);
          }}
        />
      )}
      <View style={[styles.controls, customStyles.controls]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={isPlaying ? '暂停' : '播放'}
          hitSlop={{top: 12, bottom: 12, left: 12}}
          style={[styles.playControl, customStyles.controlButton, customStyles.playControl]}
          onPress={onPlayPress}
        >
          <View style={customStyles.playIcon}>
            <PlayIcon size={20} isPlaying={isPlaying} />
          </View>
        </Pressable>
        <SeekBar progress={progress} isTurned={isTurned} customStyles={customStyles} onSeek={onSeek} />
        <Text style={styles.time}>{clockOf(time)}</Text>
        {onRateChange && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`播放速度${rateLabel(rate)}`}
            hitSlop={{top: 14, bottom: 14, left: 6, right: 6}}
            style={styles.rate}
            onPress={() => setChoosingRate(!isChoosingRate)}
          >
            <Text style={styles.rateText}>{rateLabel(rate)}</Text>
          </Pressable>
        )}
        {onMutePress && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isMuted ? '打开声音' : '静音'}
            hitSlop={{top: 14, bottom: 14, left: 6, right: 6}}
            style={[styles.further, customStyles.controlButton]}
            onPress={onMutePress}
          >
            <SoundIcon size={20} isMuted={isMuted} />
          </Pressable>
        )}
        {onFullScreenPress && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isTurned ? '退出全屏' : '全屏'}
            hitSlop={{top: 14, bottom: 14, left: 6, right: 12}}
            style={[styles.further, customStyles.controlButton]}
            onPress={onFullScreenPress}
          >
            <FullScreenIcon size={20} isFullScreen={isTurned} />
          </Pressable>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  controls: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  // Lies above the touchable area of the bar's knob, which covers it at the start of the film.
  playControl: {zIndex: 2},
  time: {minWidth: 40, color: colors.white, fontSize: 12, textAlign: 'right'},
  rate: {alignItems: 'flex-end', width: 44},
  rateText: {color: colors.white, fontSize: 12},
  further: {marginLeft: 12},
});
