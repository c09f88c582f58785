import {DeviceUtils} from '@library/common/nativeServices';
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {MenuRow, MenuRows} from '@library/shared/ui';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

const open = (routeName: 'PolicyTerms' | 'ServiceTerms') => () =>
  appEventBus.appNavigate({appKey: 'ostrel_app', routeName});

export function AboutApp() {
  const looks = useTheme(aboutLooks);
  return (
    <Container title="关于Pellumo">
      <ScrollView>
        <View style={looks.top}>
          <Image source={{uri: '/icon.svg'}} style={looks.logo} />
          <Text style={looks.version}>{`版本号 ${DeviceUtils.getAppVersion() || '--'}`}</Text>
        </View>
        <MenuRows>
          <MenuRow name="用户协议" onPress={open('PolicyTerms')} />
          <MenuRow name="隐私协议" onPress={open('ServiceTerms')} />
        </MenuRows>
      </ScrollView>
    </Container>
  );
}

const aboutLooks = (theme: Theme) =>
  StyleSheet.create({
    top: {
      alignItems: 'center',
      gap: theme.padding_md,
      paddingVertical: 32,
      backgroundColor: theme.color_bg_white,
    },
    logo: {width: 72, height: 72},
    version: {color: theme.color_text_content, fontSize: theme.font_size_subTitle},
  });
