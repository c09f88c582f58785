import {collectAboutAppBtnPress, collectLogoutAppBtnPress} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {usePageNavigation} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {Row, Rows} from '../Rows';
import {UserCard} from '../UserCard';
import {useLatestPackage} from '../useLatestPackage';
import {installUpdate} from './installUpdate';

export function Setting() {
  const looks = useTheme(settingLooks);
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {employeeId, employeeName} = userInstance.getInfo();
  const latest = useLatestPackage();
  return (
    <Container title="设置 ">
      <UserCard avatar={userInstance.getUserAvatar()} title={`${employeeName} (${employeeId})`} />
      <Rows>
        <Row
          name="关于Pellumo"
          onPress={() => {
            collectAboutAppBtnPress();
            navigateNext({routeName: 'AboutApp'});
          }}
        />
        {latest?.canUpdate && (
          <Row
            name="版本更新"
            detail={<Text style={looks.badge}>{latest.newVersion}</Text>}
            onPress={() => void installUpdate(latest.data?.android?.address)}
          />
        )}
      </Rows>
      <Rows>
        <Row
          name="退出登录"
          hasArrow={false}
          onPress={() => {
            collectLogoutAppBtnPress();
            appEventBus.appLogout();
          }}
        />
      </Rows>
    </Container>
  );
}

const settingLooks = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      paddingHorizontal: theme.padding_xs,
      borderRadius: theme.border_radius_md,
      overflow: 'hidden',
      color: theme.color_text_white,
      fontSize: theme.font_size_h8,
      lineHeight: 16,
      backgroundColor: theme.color_brand_danger,
    },
  });
