/*
 * Fills a chart's place with a grey band that sweeps from left to right once a second, until the
 * chart replaces it. Without a given width it takes the window's width less fixed margins: 375
 * points become 327.
 */
import {useEffect, useState} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import {colors} from 'vantel';

const MARGINS = 48;

/** Stands in the place of a chart that is being loaded. */
export function ChartSkeleton({width: given, height = 300}: {width?: number; height?: number}) {
  const windowWidth = useWindowDimensions().width;
  const width = given ?? windowWidth - MARGINS;
  // Made in a state initialiser, so that one animated value lasts through all renders and the loop
  // isn't restarted.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const shimmer = Animated.loop(
      Animated.timing(progress, {toValue: 1, duration: 1000, useNativeDriver: false}),
    );
    shimmer.start();
    return () => shimmer.stop();
  }, [progress]);
  // The band is as wide as the area. At a width of 300 it starts at -300, wholly hidden, covers
  // the area at 0 and ends hidden again at 300.
  const translateX = progress.interpolate({inputRange: [0, 1], outputRange: [-width, width]});
  return (
    <View style={[styles.area, {width, height}]} accessibilityRole="image" accessibilityLabel="loading">
      <Animated.View style={[styles.shimmer, {transform: [{translateX}]}]} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: {overflow: 'hidden', backgroundColor: colors.background},
  shimmer: {width: '100%', height: '100%', backgroundColor: '#ECEBEB'},
});
