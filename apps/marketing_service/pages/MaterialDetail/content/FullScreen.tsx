import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import {usePageInFront} from '@library/core/navigation';
import {LandscapeContainer} from '@library/shared/ui/landscape';
import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {BackHandler, Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Portal, Text, View} from 'vantel';

type FullScreenProps = {title?: string | undefined; onLeave: () => void; children: ReactNode};

/** A film over the whole screen and on its side, while the phone stays upright. It goes with its page. */
export function FullScreen({title, onLeave, children}: FullScreenProps) {
  const {isInFront} = usePageInFront();
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    if (!isInFront) return leave();
    const listening = BackHandler.addEventListener('hardwareBackPress', () => {
      leave();
      return true;
    });
    return () => listening.remove();
  }, [isInFront]);
  return (
    <Portal>
      <View style={styles.screen}>
        <LandscapeContainer>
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
        </LandscapeContainer>
      </View>
    </Portal>
  );
}

const {header_height, bottom_height} = SAFE_AREA_CONSTANTS;

const styles = StyleSheet.create({
  // Above and below are the ends of the turned film.
  screen: {
    ...StyleSheet.absoluteFillObject,
    paddingTop: header_height,
    paddingBottom: bottom_height,
    backgroundColor: '#000000',
  },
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
