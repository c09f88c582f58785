import {BottomSheet} from '@library/shared/ui';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import findCode from './findCode.svg';
import saveCode from './saveCode.svg';

const steps = [
  {title: '打开二维码', text: '在微信中打开“我”，点击头像右侧的二维码图标', picture: findCode, height: 262},
  {title: '保存图片', text: '点击“保存图片”，再回到这里从相册中选取', picture: saveCode, height: 350},
];

/** Explains where the user finds his code. */
export function CodeHelp({visible, onClose}: {visible: boolean; onClose: () => void}) {
  const looks = useTheme(helpLooks);
  return (
    <BottomSheet
      visible={visible}
      title="如何获取二维码"
      cancelText=""
      confirmText={<Icon name="close" size={18} />}
      onClose={onClose}
      onConfirm={onClose}
    >
      <ScrollView contentContainerStyle={looks.steps}>
        {steps.map(({title, text, picture, height}, at) => (
          <View key={title} style={looks.step}>
            <Text style={looks.title}>{`${at + 1}. ${title}`}</Text>
            <Text style={looks.text}>{text}</Text>
            <Image source={{uri: picture}} style={[looks.picture, {height}]} />
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const helpLooks = (theme: Theme) =>
  StyleSheet.create({
    steps: {gap: 24, padding: 16},
    step: {gap: 6},
    title: {fontSize: 15, lineHeight: 22, fontWeight: '600', color: theme.color_text_title},
    text: {fontSize: 14, lineHeight: 20, color: theme.color_text_content},
    picture: {alignSelf: 'center', width: 281, marginTop: 6},
  });
