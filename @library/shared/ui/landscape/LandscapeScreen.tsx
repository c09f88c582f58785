import {usePageInFront} from '@library/core/navigation';
import {safeBottom, safeTop} from '@platform/screen/safeArea';
import {type ReactNode, useEffect, useEffectEvent, useRef} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Portal, View} from 'vantel';
import {dialogBox, useCover} from 'vantel/inner';
import {LandscapeContainer} from './LandscapeContainer';

export type LandscapeScreenProps = {
  /** The name of the content for screen readers. */
  name: string;
  /** Called by the back key and by another page that opens. */
  onLeave: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Content over the whole screen that is read with the phone on its side. It closes with its page. */
export function LandscapeScreen({name, onLeave, style, children}: LandscapeScreenProps) {
  const {isInFront} = usePageInFront();
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    if (!isInFront) leave();
  }, [isInFront]);
  const screen = useRef<View>(null);
  useCover(isInFront, screen, onLeave);
  return (
    <Portal>
      <View ref={screen} {...dialogBox({label: name})} style={[styles.screen, style]}>
        <LandscapeContainer>{children}</LandscapeContainer>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  // The phone's top and bottom are the ends of the turned content.
  screen: {
    ...StyleSheet.absoluteFillObject,
    paddingTop: safeTop(),
    paddingBottom: safeBottom(),
    backgroundColor: 'white',
  },
});
