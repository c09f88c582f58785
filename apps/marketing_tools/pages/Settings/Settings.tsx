import {DeviceUtils} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {PersonCard} from '@library/shared/people';
import {MenuRow, MenuRows} from '@library/shared/ui';
import {ScrollView} from 'react-native';
import {Text} from 'vantel';

/** The signed-in user, the app's version, and the sign-out. */
export function Settings() {
  const {employeeId = '', employeeName = '', sequence, departmentName} = userInstance.getInfo();
  return (
    <Container title="设置">
      <ScrollView>
        <PersonCard
          avatar={userInstance.getUserAvatar()}
          avatarSize={54}
          title={`${employeeName} (${employeeId})`}
          sequence={sequence}
          department={departmentName}
        />
        <MenuRows>
          <MenuRow
            name="版本号"
            hasArrow={false}
            detail={<Text>{DeviceUtils.getAppVersion() || '--'}</Text>}
          />
        </MenuRows>
        <MenuRows>
          <MenuRow name="退出登录" hasArrow={false} onPress={() => appEventBus.appLogout()} />
        </MenuRows>
      </ScrollView>
    </Container>
  );
}
