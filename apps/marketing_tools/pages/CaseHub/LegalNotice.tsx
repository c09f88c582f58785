import {appStorage} from '@library/common/session';
import {useOpenSheet, usePageInFront} from '@library/core/navigation';
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, Icon, Modal, Text, type Theme, useTheme, View} from 'vantel';
import {EnoughTick} from '../../cases/EnoughTick';

const KEY = 'caseHubLegalModalVisible';
const DELAY = 500;

/** Reminds the user that the cases are confidential, until he doesn't want to see it again. */
export function LegalNotice() {
  const looks = useTheme(noticeLooks);
  const {check} = usePageInFront();
  const [isShown, setShown] = useState(false);
  const [isEnough, setEnough] = useState(true);
  const show = useEffectEvent(() => setShown(check()));
  useOpenSheet(isShown, () => setShown(false));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let hasLeft = false;
    const look = async () => {
      const stored = await appStorage.getItem(KEY).catch(() => null);
      if (!hasLeft && !Number(stored)) timer = setTimeout(show, DELAY);
    };
    void look();
    return () => {
      hasLeft = true;
      clearTimeout(timer);
    };
  }, []);

  const close = () => {
    setShown(false);
    if (isEnough) void appStorage.setItem(KEY, '1').catch(() => {});
  };
  return (
    <Modal aria-label="安全提醒" visible={isShown} style={looks.box}>
      <View style={looks.picture}>
        <Icon name="eyes" size={102} color={looks.icon.color} />
      </View>
      <Text style={looks.title}>安全提醒</Text>
      <View style={looks.lines}>
        <Text style={looks.text}>案例内容仅供参考，请勿外泄或抄袭！</Text>
        <Text style={looks.text}>（正常客户沟通分享除外）</Text>
      </View>
      <Button title="我知道了" onPress={close} />
      <EnoughTick isOn={isEnough} onPress={() => setEnough(!isEnough)} />
    </Modal>
  );
}

const noticeLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    box: {
      width: 240,
      height: 293,
      alignItems: 'center',
      justifyContent: 'space-evenly',
      borderRadius: 8,
      backgroundColor: theme.color_bg_white,
    },
    picture: {justifyContent: 'center', width: 102, height: 78},
    title: {fontSize: 16, fontWeight: '600', color: theme.color_text_title},
    lines: {alignItems: 'center', gap: 4},
    text: {fontSize: 12, color: theme.color_text_content},
  }),
  icon: {color: theme.color_brand_primary},
});
