/*
 * Stacks two gradient layers, one of them opaque. An event with a colour repaints the hidden layer
 * and brings it to the front, so the opacity transition blends the old gradient into the new one.
 */
import {gradientColors} from '@library/common/constants/homePage';
import appEventBus from '@library/core/eventBus';
import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {webStyle} from 'vantel/inner';
import type {Rgb} from '../colour';

export const UPDATE_CAROUSEL_BG_COLOR = 'UPDATE_CAROUSEL_BG_COLOR';

const gradient = ([top, bottom]: readonly [string, string]) =>
  webStyle({backgroundImage: `linear-gradient(${top}, ${bottom})`});
/**
 * [10, 20, 30] gives `rgba(10, 20, 30, 1)` at the top and the same colour with alpha 0 at the
 * bottom.
 */
const fadeOf = (rgb: Rgb) => [`rgba(${rgb.join(', ')}, 1)`, `rgba(${rgb.join(', ')}, 0)`] as const;

type Layers = {front: 0 | 1; colors: readonly [readonly [string, string], readonly [string, string]]};

/** The background of the home page's header in the colour of the visible banner. A change is cross-faded. */
export function GradientBg() {
  const [{front, colors}, setLayers] = useState<Layers>({front: 0, colors: [gradientColors, gradientColors]});
  // The listener is added only once, so it reads the layers from the updater's `old`; `front` from
  // its closure would stay 0.
  useEffect(() => {
    const change = appEventBus.addEventListener(UPDATE_CAROUSEL_BG_COLOR, ({rgb}: {rgb?: Rgb}) => {
      if (!rgb) return;
      setLayers(old =>
        old.front === 0
          ? {front: 1, colors: [old.colors[0], fadeOf(rgb)]}
          : {front: 0, colors: [fadeOf(rgb), old.colors[1]]},
      );
    });
    return () => change.remove();
  }, []);
  // The index as key keeps both elements mounted; a new element would appear without a fade.
  return colors.map((layer, at) => (
    <View key={at} style={[styles.layer, gradient(layer), {opacity: at === front ? 1 : 0}]} />
  ));
}

const styles = StyleSheet.create({
  layer: webStyle({
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 200,
    transitionProperty: 'opacity',
    transitionDuration: '300ms',
  }),
});
