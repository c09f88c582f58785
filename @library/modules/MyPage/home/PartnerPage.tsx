import {settings} from '@library/common/config';
import {DeviceUtils} from '@library/common/nativeServices';
import {appLogout, userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {MenuRow, MenuRows} from '@library/shared/ui/MenuRows';
import {PersonCard} from '@library/shared/people/PersonCard';

/** The page for users of agencies. */
export function PartnerPage() {
  const looks = useTheme(partnerLooks);
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {employeeId, employeeName, avatarUrl, sequence, departmentName} = userInstance.getInfo();
  return (
    <Container useSafeFooter={false}>
      <PersonCard
        avatar={avatarUrl || settings.defaultAvatar}
        title={`${employeeName ?? ''}（${employeeId}）`}
        sequence={sequence}
        department={departmentName}
      />
      <MenuRows>
        <MenuRow
          name="关于Pellumo"
          detail={<Text style={looks.version}>{DeviceUtils.getAppVersion()}</Text>}
          onPress={() => navigateNext({routeName: 'AboutApp'})}
        />
      </MenuRows>
      <Pressable accessibilityRole="button" style={looks.signOut} onPress={() => void appLogout()}>
        <Text style={looks.signOutText}>退出登录</Text>
      </Pressable>
    </Container>
  );
}

const partnerLooks = (theme: Theme) =>
  StyleSheet.create({
    version: {color: theme.color_text_placeholder, fontSize: theme.font_size_subContent},
    signOut: {
      height: 52,
      margin: theme.margin_xs,
      borderRadius: theme.border_radius_xl,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_bg_white,
    },
    signOutText: {color: theme.color_brand_danger, fontSize: theme.font_size_subTitle},
  });
