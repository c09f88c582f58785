import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {EmployeeChip} from '@library/shared/people';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, Text, Toast} from 'vantel';
import someone from '../assets/someone.svg';
import {commonApis} from '../api/common';
import {openMessengerChat} from '../look/messengerLinks';
import {showFailure} from '../look/showFailure';
import type {TirrelGroup} from '../opportunity/model';
import {settings} from '../settings';

export type TirrelContactProps = {
  employeeInfo?: {employeeId: Id; name: string; email?: string};
  groupInfo?: TirrelGroup;
  contentStyle?: StyleProp<ViewStyle>;
};

const SYSTEM = '0';

async function chatWith(employeeId: Id, isInFront: () => boolean) {
  try {
    const openId = await commonApis.getOpenId({employeeId});
    // The chat must not open if the user has left the page meanwhile.
    if (!isInFront()) return;
    if (openId) await openMessengerChat({openId});
    else Toast.info('暂时没有该销售的Tirrel信息哦~');
  } catch (error) {
    showFailure(error);
  }
}

const pictureOf = (email: string) =>
  `${settings.messengerAvatarHost}/platform/api/v1/user/avatar/${encodeURIComponent(email)}?format=36x36.png`;

/** A person or a group of the office messenger. A press opens the chat. */
export function TirrelContact({employeeInfo, groupInfo, contentStyle}: TirrelContactProps) {
  const {check} = usePageInFront();
  const [chat] = useOneAtATime(async (id: Id) => chatWith(id, check));
  const isSystem = String(employeeInfo?.employeeId) === SYSTEM;
  if (groupInfo?.groupId && !isSystem) {
    const {groupId, groupName, avatar = ''} = groupInfo;
    return (
      <EmployeeChip
        employeeId=""
        fallback={someone}
        picture={avatar}
        name={groupName}
        style={contentStyle}
        onPress={() => void openMessengerChat({openChatId: String(groupId)})}
      />
    );
  }
  if (!employeeInfo?.employeeId) return <Text style={styles.missing}>--</Text>;
  const {employeeId, name, email} = employeeInfo;
  return (
    <EmployeeChip
      employeeId={employeeId}
      fallback={someone}
      picture={email && !isSystem ? pictureOf(email) : ''}
      name={isSystem ? '系统' : name}
      style={contentStyle}
      onPress={() => void chat(employeeId)}
    />
  );
}

const styles = StyleSheet.create({missing: {...fonts.h5, color: colors.grey_11}});
