import {LandscapeScreen} from '@library/shared/ui/landscape';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text} from 'vantel';

type FullScreenProps = {title?: string | undefined; onLeave: () => void; children: ReactNode};

/** A video over the whole screen, with the way back above it. */
export const FullScreen = ({title, onLeave, children}: FullScreenProps) => (
  <LandscapeScreen name={title ?? '视频'} style={styles.screen} onLeave={onLeave}>
    {children}
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="返回竖屏"
      style={styles.header}
      onPress={onLeave}
    >
      <Icon name="left" size="md" color={colors.white} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </Pressable>
  </LandscapeScreen>
);

const styles = StyleSheet.create({
  screen: {backgroundColor: colors.black},
  header: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 48,
    paddingHorizontal: 12,
  },
  title: {flexShrink: 1, fontSize: 15, fontWeight: '500', color: colors.white},
});
