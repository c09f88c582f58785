import {StyleSheet} from 'react-native';
import {Avatar, colors, View} from 'vantel';
import {CHANNEL_MAP} from './icons';

export type VisitorAvatarProps = {
  picture?: string | undefined;
  /** The channel over which the visitor came; WeChat by default. */
  channel?: number | undefined;
  size?: number;
  isUnread?: boolean;
};

const USUAL_CHANNEL = 1;

/** A visitor's picture with the sign of his channel, and a dot if there is news about him. */
export function VisitorAvatar({
  picture,
  channel = USUAL_CHANNEL,
  size = 30,
  isUnread = false,
}: VisitorAvatarProps) {
  const Channel = CHANNEL_MAP[channel];
  return (
    <View>
      <Avatar
        key={picture}
        source={picture ? {uri: picture} : undefined}
        style={{width: size, height: size, borderRadius: size / 2}}
      />
      {isUnread && <View style={styles.dot} accessibilityRole="image" accessibilityLabel="未读" />}
      {Channel && (
        <View style={styles.channel}>
          <Channel size={14} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.danger_6,
  },
  channel: {position: 'absolute', right: -2, bottom: -2, width: 14, height: 14},
});
