import {Container} from '@library/components';
import {useOnceInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, colors, Dialog, Text, View} from 'vantel';
import {type DeviceRecord, isSameDevice, updateDeviceTrustedStatus} from './deviceApi';
import {useOwnDeviceId} from './useOwnDeviceId';

const detailTitle = {
  deviceName: '设备名称',
  isTrusted: '是否信任',
  formatLoginTime: '最近登录',
  devicePlatform: '设备平台',
} satisfies Partial<Record<keyof DeviceRecord, string>>;

const valueOf = (device: DeviceRecord, field: keyof typeof detailTitle) =>
  field === 'isTrusted' ? (device.isTrusted ? '已信任' : '未信任') : device[field];

/** One of the user's phones, which he can mark as trusted. */
export function DeviceDetail() {
  const device = useRouteParams<'ostrel_biz_app', 'DeviceDetail'>();
  const isOwn = isSameDevice(useOwnDeviceId(), device.deviceId);
  const {navigatePrev} = usePageNavigation<'ostrel_biz_app'>();
  const onceInFront = useOnceInFront();
  const [isSaving, setSaving] = useState(false);

  const save = (isTrusted: boolean) => async () => {
    setSaving(true);
    try {
      await updateDeviceTrustedStatus(device, isTrusted);
      onceInFront(() => navigatePrev());
    } catch {
      // The phone's data can't be read, so that nothing was sent.
      setSaving(false);
    }
  };
  const askToTrust = () =>
    Dialog.confirm({
      title: '是否信任此设备',
      content: '标记为【信任此设备】后，该设备将作为您的安全设备',
      okText: '确定',
      onOk: save(true),
      cancelText: '暂不信任',
    });
  const askToDistrust = () =>
    Dialog.confirm({
      title: '是否取消信任此设备',
      content: '取消信任后该设备再次登录Pellumo需要进行身份验证',
      operationNodes: [
        {text: '暂不取消', textStyle: {color: colors.primary_6}},
        {text: '确认取消', textStyle: {color: colors.danger_6}, onPress: save(false)},
      ],
    });

  return (
    <Container title="设备详情" style={styles.page}>
      <View style={styles.rows}>
        {(Object.keys(detailTitle) as (keyof typeof detailTitle)[]).map(field => (
          <View key={field}>
            <Text style={styles.caption}>{detailTitle[field]}</Text>
            <Text style={styles.value}>{valueOf(device, field)}</Text>
          </View>
        ))}
      </View>
      {device.isTrusted ? (
        <Button
          title="取消信任"
          status="danger"
          style={styles.button}
          loading={isSaving}
          disabled={isOwn}
          onPress={askToDistrust}
        />
      ) : (
        <Button title="信任此设备" style={styles.button} loading={isSaving} onPress={askToTrust} />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  rows: {gap: 16, padding: 16},
  caption: {fontSize: 15, lineHeight: 24, color: colors.grey_9},
  value: {minHeight: 24, fontSize: 15, lineHeight: 24, color: colors.grey_11},
  button: {margin: 16},
});
