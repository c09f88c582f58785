import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import {usePageInFront} from '@library/core/navigation';
import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {BackHandler, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Portal, View} from 'vantel';
import {LandscapeContainer} from './LandscapeContainer';

export type LandscapeScreenProps = {
  /** By the phone's back key, or another page that opens. */
  onLeave: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Content over the whole screen and on its side, while the phone stays upright. It goes with its page. */
export function LandscapeScreen({onLeave, style, children}: LandscapeScreenProps) {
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
      <View style={[styles.screen, style]}>
        <LandscapeContainer>{children}</LandscapeContainer>
      </View>
    </Portal>
  );
}

const {header_height, bottom_height} = SAFE_AREA_CONSTANTS;

const styles = StyleSheet.create({
  // Above and below are the ends of what is turned.
  screen: {
    ...StyleSheet.absoluteFillObject,
    paddingTop: header_height,
    paddingBottom: bottom_height,
    backgroundColor: 'white',
  },
});
