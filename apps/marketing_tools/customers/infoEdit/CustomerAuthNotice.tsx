import {useEffect, useEffectEvent, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {moveTo} from 'vantel/inner';

/** The head of the form leaves this height free, so that the notice doesn't cover the customer's name. */
export const NOTICE_HEIGHT = 32;

const MOTION = {way: -42, wait: 200, appear: 200, stay: 3000, leave: 300};

/** A notice that slides over the top of the page for a moment. `setVisible` is called when it has gone. */
export function CustomerAuthNotice({setVisible}: {setVisible: () => void}) {
  const looks = useTheme(noticeLooks);
  const [top] = useState(() => new Animated.Value(MOTION.way));
  const leave = useEffectEvent(setVisible);
  useEffect(() => {
    const {wait, appear, stay, way} = MOTION;
    const arrival = setTimeout(() => void moveTo(top, 0, {duration: appear}), wait);
    const end = setTimeout(
      async () => {
        if (await moveTo(top, way, {duration: MOTION.leave})) leave();
      },
      wait + appear + stay,
    );
    return () => {
      clearTimeout(arrival);
      clearTimeout(end);
      top.stopAnimation();
    };
  }, [top]);
  return (
    <Animated.View style={[looks.band, {transform: [{translateY: top}]}]}>
      <Text style={looks.text}>请确保所填写信息得到客户授权</Text>
    </Animated.View>
  );
}

const noticeLooks = (theme: Theme) =>
  StyleSheet.create({
    band: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      alignItems: 'center',
      justifyContent: 'center',
      height: NOTICE_HEIGHT,
      backgroundColor: theme.primary_1,
    },
    text: {fontSize: 13, color: theme.primary_6},
  });
