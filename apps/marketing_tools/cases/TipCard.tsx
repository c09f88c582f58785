import {appStorage} from '@library/common/session';
import {type ReactNode, useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, colors, Text, type Theme, useTheme, View} from 'vantel';
import {EnoughTick} from './EnoughTick';

export type TipCardProps = {
  /** Stands on the dark head. */
  picture: ReactNode;
  title: string;
  steps: readonly ReactNode[];
  /** Called when the user doesn't want to see the tip again. */
  onEnough: () => void;
  onClose: () => void;
};

/** Whether a tip is shown: once it is known that the user hasn't dismissed it for good, and until he closes it. */
export function useTip(key: string, enough: string) {
  const [isWanted, setWanted] = useState(false);
  useEffect(() => {
    let isHere = true;
    appStorage.getItem(key).then(
      stored => isHere && setWanted(!stored),
      () => {},
    );
    return () => void (isHere = false);
  }, [key]);
  return {
    isWanted,
    onClose: () => setWanted(false),
    onEnough: () => void appStorage.setItem(key, enough).catch(() => {}),
  };
}

/** Explains something new in a few steps. */
export function TipCard({picture, title, steps, onEnough, onClose}: TipCardProps) {
  const looks = useTheme(tipLooks);
  const [isEnough, setEnough] = useState(true);
  const close = () => {
    if (isEnough) onEnough();
    onClose();
  };
  return (
    <View style={looks.card}>
      <View style={looks.head}>{picture}</View>
      <View style={looks.body}>
        <Text style={looks.title}>{title}</Text>
        {steps.map((step, at) => (
          <View key={at} style={looks.step}>
            <Text style={looks.number}>{at + 1}</Text>
            <Text style={looks.text}>{step}</Text>
          </View>
        ))}
        <Button title="朕明白了" style={looks.button} textStyle={looks.buttonText} onPress={close} />
        <EnoughTick isOn={isEnough} onPress={() => setEnough(!isEnough)} />
      </View>
    </View>
  );
}

const tipLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      width: 280,
      maxHeight: '100%',
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: theme.color_bg_white,
    },
    // Shrinks on small phones, which have no room for all of it.
    head: {
      flexShrink: 1,
      alignItems: 'center',
      justifyContent: 'center',
      height: 104,
      overflow: 'hidden',
      backgroundColor: '#1D1B2E',
    },
    body: {paddingTop: 20, paddingHorizontal: 24, paddingBottom: 12},
    title: {
      marginBottom: 8,
      fontSize: 17,
      lineHeight: 24,
      fontWeight: '500',
      textAlign: 'center',
      color: theme.color_text_title,
    },
    step: {flexDirection: 'row', gap: 8, marginTop: 8},
    number: {
      width: 21,
      height: 21,
      borderRadius: 11,
      fontSize: 13,
      lineHeight: 21,
      fontWeight: '500',
      textAlign: 'center',
      color: colors.primary_9,
      backgroundColor: colors.primary_1,
    },
    text: {flex: 1, fontSize: 15, lineHeight: 21, color: colors.grey_10},
    button: {height: 41, marginTop: 24, borderRadius: 8, backgroundColor: colors.primary_6},
    buttonText: {fontSize: 15, fontWeight: '600'},
  });
