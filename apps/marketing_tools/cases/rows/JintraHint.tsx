import {shareIcons} from '@library/shared/share';
import {useEffect, useEffectEvent, useState} from 'react';
import {Animated, Image, StyleSheet} from 'react-native';
import {moveTo} from 'vantel/inner';
import {useTip} from '../TipCard';

/** A hint above the share icon that Jintra can play the case. It disappears once the user has seen it. */
export function JintraHint({isSeen}: {isSeen: boolean}) {
  const {isWanted, onClose} = useTip('donotShowTip', 'true');
  const [scale] = useState(() => new Animated.Value(1));
  const end = useEffectEvent(onClose);
  useEffect(() => {
    if (!isWanted || !isSeen) return undefined;
    const beat = async () => {
      const hasGrown = await moveTo(scale, 1.1, {delay: 500, duration: 400});
      if (hasGrown && (await moveTo(scale, 0, {duration: 600}))) end();
    };
    void beat();
    return () => scale.stopAnimation();
  }, [isWanted, isSeen, scale]);

  if (!isWanted) return null;
  const opacity = scale.interpolate({inputRange: [0, 1, 1.1], outputRange: [0, 1, 1]});
  return (
    <Animated.View style={[styles.hint, {opacity, transform: [{scale}]}]}>
      <Image source={shareIcons.jintra} style={styles.icon} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hint: {position: 'absolute', left: 0, pointerEvents: 'none'},
  icon: {width: 16, height: 16},
});
