import {
  collectAboutAppAuthorityPress,
  collectAboutAppPrivacyLawPress,
  collectAboutAppSDKPress,
  collectAboutAppUserLawPress,
} from '@library/common/analytics';
import {openLink} from '@library/common/links';
import {Clipboard, copyText, DeviceUtils} from '@library/common/nativeServices';
import {Container, VersionUpgrade} from '@library/components';
import {
  BeiAnID,
  BeiAnURL,
  OutSideSDKListURL,
  PermissionListURL,
  ProfileURL,
  SimplePrivacyURL,
  userInfoCollectListURL,
} from '@library/components/Laws';
import {Image, Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import {MenuRow, MenuRows} from '@library/shared/ui/MenuRows';

const documents = [
  {name: '用户协议', report: collectAboutAppUserLawPress, url: ProfileURL},
  {name: '隐私政策', report: collectAboutAppPrivacyLawPress, url: SimplePrivacyURL},
  {name: '第三方SDK列表', report: collectAboutAppSDKPress, url: OutSideSDKListURL},
  {name: '应用权限说明', report: collectAboutAppAuthorityPress, url: PermissionListURL},
  {name: '个人信息收集清单', report: collectAboutAppAuthorityPress, url: userInfoCollectListURL},
];

/** If no app on the phone can open the address, nothing happens. */
const open = (url: string) => void openLink(url).catch(() => {});

export function AboutApp() {
  const looks = useTheme(aboutLooks);
  return (
    <Container title="关于Pellumo">
      <ScrollView>
        <View style={looks.top}>
          <Image source={{uri: '/icon.svg'}} style={looks.picture} />
          <Text style={looks.version}>当前版本：{DeviceUtils.getAppVersion()}</Text>
          <Pressable
            accessibilityRole="link"
            onPress={() => {
              Clipboard.setString(BeiAnID).catch(() => {});
              open(BeiAnURL);
            }}
            onLongPress={() => void copyText(BeiAnID, '复制成功')}
          >
            <Text style={looks.number}>{BeiAnID}</Text>
          </Pressable>
        </View>
        <MenuRows>
          {documents.map(({name, report, url}) => (
            <MenuRow
              key={name}
              name={name}
              onPress={() => {
                report();
                open(url);
              }}
            />
          ))}
        </MenuRows>
      </ScrollView>
      <VersionUpgrade isInitCheckVersion={false} />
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
    picture: {width: 72, height: 72},
    version: {color: theme.color_text_content, fontSize: theme.font_size_subTitle},
    number: {color: colors.primary_6, fontSize: theme.font_size_subContent},
  });
