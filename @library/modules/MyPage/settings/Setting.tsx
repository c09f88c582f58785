import {collectAboutAppBtnPress, collectLogoutAppBtnPress} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data/useOneAtATime';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {MenuRow, MenuRows} from '@library/shared/ui/MenuRows';
import {PersonCard} from '@library/shared/people/PersonCard';
import {useLatestPackage} from '../useLatestPackage';
import {installUpdate} from './installUpdate';

export function Setting() {
  const looks = useTheme(settingLooks);
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {employeeId, employeeName, sequence, departmentName} = userInstance.getInfo();
  const latest = useLatestPackage();
  const [update] = useOneAtATime(installUpdate);
  return (
    <Container title="设置 ">
      <PersonCard
        avatar={userInstance.getUserAvatar()}
        title={`${employeeName ?? ''} (${employeeId})`}
        sequence={sequence}
        department={departmentName}
      />
      <MenuRows>
        <MenuRow
          name="关于Pellumo"
          onPress={() => {
            collectAboutAppBtnPress();
            navigateNext({routeName: 'AboutApp'});
          }}
        />
        {latest?.canUpdate && (
          <MenuRow
            name="版本更新"
            detail={<Text style={looks.badge}>{latest.newVersion}</Text>}
            onPress={() => void update(latest.data?.android?.address)}
          />
        )}
      </MenuRows>
      <MenuRows>
        <MenuRow
          name="退出登录"
          hasArrow={false}
          onPress={() => {
            collectLogoutAppBtnPress();
            appEventBus.appLogout();
          }}
        />
      </MenuRows>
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
