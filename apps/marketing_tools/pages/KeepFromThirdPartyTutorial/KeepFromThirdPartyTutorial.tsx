import {Container, SafeFooter} from '@library/components';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {Button, colors, type Theme, useTheme, View} from 'vantel';
import {openJintra} from '../../cases/jintra';
import codeTutorial from './codeTutorial.svg';

/** Explains how to add an ad from Jintra by a code word. */
export function KeepFromThirdPartyTutorial() {
  const looks = useTheme(pageLooks);
  return (
    <Container title="一键口令收藏案例介绍" useSafeFooter={false} style={looks.page}>
      <ScrollView contentContainerStyle={looks.content}>
        <Image
          source={{uri: codeTutorial}}
          style={looks.picture}
          resizeMode="contain"
          accessibilityLabel="在Jintra看到喜欢的广告，点击分享并复制口令，回到这里即可收藏到我的案例库"
        />
      </ScrollView>
      <View style={looks.foot}>
        <Button title="学会了！去Jintra试试" style={looks.button} onPress={() => void openJintra()} />
        <SafeFooter />
      </View>
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    content: {paddingTop: 40, paddingBottom: 50},
    picture: {width: '100%', aspectRatio: 375 / 1320},
    foot: {paddingVertical: 8, paddingHorizontal: 16, backgroundColor: theme.color_bg_white},
    button: {width: '100%', backgroundColor: colors.primary_6},
  });
