import {type ReactNode, useEffect, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {View} from 'vantel';
import {type Motion, moveTo, webStyle} from 'vantel/inner';

export type CollapseProps = Partial<Pick<Motion, 'duration' | 'easing'>> & {
  isOpen: boolean;
  /** Removes the content as long as nothing of it can be seen. */
  dropsContent?: boolean;
  children: ReactNode;
};

/** Folds its content away. While it is closed, neither fingers nor the keyboard reach the content. */
export function Collapse({isOpen, dropsContent = false, duration = 300, easing, children}: CollapseProps) {
  const [measured, setMeasured] = useState<number>();
  const [progress] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  const [settled, setSettled] = useState(isOpen);
  useEffect(() => {
    const move = async () => {
      if (await moveTo(progress, isOpen ? 1 : 0, {duration, easing})) setSettled(isOpen);
    };
    void move();
    return () => progress.stopAnimation();
  }, [isOpen, progress, duration, easing]);

  const isResting = isOpen === settled;
  const isHidden = !isOpen && isResting;
  if (isHidden && dropsContent) return null;
  const height =
    isResting && isOpen
      ? undefined
      : progress.interpolate({
          inputRange: [0, 1],
          outputRange: [0, measured ?? 0],
        });
  return (
    <Animated.View aria-hidden={isHidden} style={[styles.frame, {height}, isHidden && styles.hidden]}>
      <View style={styles.content} onLayout={({nativeEvent}) => setMeasured(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: webStyle({overflow: 'clip'}),
  // The content keeps its height while the frame around it grows and shrinks.
  content: {flexShrink: 0},
  hidden: webStyle({visibility: 'hidden'}),
});
