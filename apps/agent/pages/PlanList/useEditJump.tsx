import {openLink} from '@library/common/links';
import {DeviceUtils} from '@library/common/nativeServices';
import {appStorage, userInstance} from '@library/common/session';
import {useOneAtATime} from '@library/shared/data';
import {call, queryString} from '@library/shared/http';
import {NoticeCheckBox} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Dialog, fonts, Text, Toast, View} from 'vantel';
import type {PlanRecord} from '../../api/plans';
import {userApis} from '../../api/user';
import {settings} from '../../settings';

const NOTICE_KEY = '@AGENT-NOTICE_GOTO_VELTRANE_APP';

const DOWNLOAD_PAGE = '/mobile/render/veltrane_app/download.html';

export type JumpEvents = {
  edit: () => void;
  openApp: () => void;
  openDownload: () => void;
  askNoMore: () => void;
};

async function linkTo({advertiserId, adId}: PlanRecord): Promise<string> {
  const {userId, loginType, email, phone} = userInstance.getPassportInfo();
  const {aid} = await DeviceUtils.getDeviceInfo();
  const user = {userid: userId, loginType, email, phone};
  const fields = {accountType: 'agent', advid: advertiserId, planId: adId, aid, ...user};
  return `pordex1374://host/app?${queryString(fields, {nulls: 'skip'})}`;
}

/** Records that the user has gone on to the other app. He has left, so a failure needs no message. */
const record = ({advertiserId = '', adId}: PlanRecord) => {
  const {userId = ''} = userInstance.getPassportInfo();
  call(userApis.saveUserLog, {userId, advid: advertiserId, planid: adId}).catch(() => {});
};

async function openPlatform(plan: PlanRecord, events: JumpEvents) {
  try {
    if (await openLink(await linkTo(plan))) {
      record(plan);
      events.openApp();
      return;
    }
    if (!(await openLink(`${settings.adPlatformPages}${DOWNLOAD_PAGE}`))) throw new Error('No browser');
    events.openDownload();
  } catch {
    Toast.error('唤起VeltraneAPP失败，请手动打开VeltraneAPP进行操作');
  }
}

/** Asks before the user leaves for the ad platform's app, until he chooses not to be asked again. */
function ask(onOk: (isLastTime: boolean) => void) {
  let isLastTime = false;
  Dialog.confirm({
    title: '跳转提示',
    content: (
      <View style={looks.question}>
        <Text style={looks.text}>即将前往VeltraneAPP进行编辑，是否继续前往？</Text>
        <NoticeCheckBox label="不再提醒" onChange={isChecked => (isLastTime = isChecked)} />
      </View>
    ),
    onOk: () => onOk(isLastTime),
  });
}

const looks = StyleSheet.create({
  question: {gap: 12, padding: 16},
  text: {...fonts.h5, textAlign: 'center'},
});

/** Opens a plan in the ad platform's app, where plans are edited, or the page from which that app is downloaded. */
export function useEditJump(events: JumpEvents): (plan: PlanRecord) => void {
  const [jump] = useOneAtATime(async (plan: PlanRecord) => {
    const isAskedNoMore = await appStorage.getItem(NOTICE_KEY).catch(() => null);
    events.edit();
    if (isAskedNoMore) return openPlatform(plan, events);
    return ask(isLastTime => {
      void openPlatform(plan, events);
      if (!isLastTime) return;
      appStorage.setItem(NOTICE_KEY, 'true').then(events.askNoMore, () => {});
    });
  });
  return plan => void jump(plan);
}
