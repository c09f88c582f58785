import {SafeFooter} from '@library/components';
import {useOpenSheet} from '@library/core/navigation';
import type {ImageSource} from '@library/shared/upload';
import {useEffect, useRef} from 'react';
import {Image, Pressable, StyleSheet} from 'react-native';
import {fonts, Modal, Text, type Theme, useTheme, View} from 'vantel';
import avatarAdvice from './avatarAdvice.svg';

/** In milliseconds. Of several quick taps only the last one counts. */
const LAST_TAP = 500;
/** In milliseconds: the menu closes before the phone's pictures open. */
const CLOSING_TIME = 200;

type Props = {visible: boolean; onClose: () => void; onChosen: (source: ImageSource) => void};

function Entry({text, onPress}: {text: string; onPress: () => void}) {
  const looks = useTheme(menuLooks);
  return (
    <Pressable accessibilityRole="button" style={looks.entry} onPress={onPress}>
      <Text style={looks.text}>{text}</Text>
    </Pressable>
  );
}

/** Asks where the new picture comes from, and explains what makes a good one. A tap beside it doesn't close it. */
export function AvatarMenu({visible, onClose, onChosen}: Props) {
  const looks = useTheme(menuLooks);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const wait = (time: number, act: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(act, time);
  };
  const choose = (source: ImageSource) =>
    wait(LAST_TAP, () => {
      onClose();
      wait(CLOSING_TIME, () => onChosen(source));
    });
  const cancel = () => {
    clearTimeout(timer.current);
    onClose();
  };
  useOpenSheet(visible, cancel);
  return (
    <Modal
      aria-label="上传头像"
      visible={visible}
      animationType="slide-bottom"
      animationDuration={CLOSING_TIME}
      style={looks.menu}
    >
      <View style={looks.card}>
        <Image
          source={{uri: avatarAdvice}}
          resizeMode="contain"
          accessibilityLabel="请上传清晰的正面职业照"
          style={looks.advice}
        />
      </View>
      <View style={looks.card}>
        <Entry text="从相册选取" onPress={() => choose('album')} />
        <View style={looks.line} />
        <Entry text="拍摄" onPress={() => choose('camera')} />
      </View>
      <View style={looks.card}>
        <Entry text="取消" onPress={cancel} />
      </View>
      <SafeFooter style={looks.foot} />
    </Modal>
  );
}

const menuLooks = (theme: Theme) =>
  StyleSheet.create({
    menu: {position: 'absolute', left: 12, right: 12, bottom: 12, gap: 8},
    card: {overflow: 'hidden', borderRadius: 12, backgroundColor: theme.color_bg_white},
    advice: {width: '100%', height: 200},
    line: {height: theme.border_width_light, backgroundColor: theme.color_divider_line},
    entry: {alignItems: 'center', justifyContent: 'center', height: 52},
    text: {...fonts.h3, color: theme.color_text_title},
    foot: {backgroundColor: 'transparent'},
  });
