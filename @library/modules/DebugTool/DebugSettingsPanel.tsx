import {appBuildConfig, DebugSettings} from '@library/common/config';
import {DeviceUtils} from '@library/common/nativeServices';
import {redact} from '@library/common/security/redact';
import {userInstance} from '@library/common/session';
import {SafeFooter} from '@library/components/Container';
import appEventBus, {DEBUG_TOOL_FINISH_BTN_KEY} from '@library/core/eventBus';
import {WebViewHelper} from '@platform/webView/registry';
import {useEffect, useReducer, useState} from 'react';
import {BackHandler, DeviceEventEmitter, ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {Drawer, Header, Toast} from 'vantel';
import {openMoreMenu} from './moreMenu';
import {AppAfterLoginPanel} from './panels/AppAfterLoginPanel';
import {AppAssembleInfoPanel} from './panels/AppAssembleInfoPanel';
import {AppTestIconSwitch} from './panels/AppTestIconSwitch';
import {ConsoleLogPanel} from './panels/ConsoleLogPanel';
import {ErrorHistoryPanel} from './panels/ErrorHistoryPanel';
import {HttpCapturePanel} from './panels/HttpCapturePanel';
import {InfoViewRow} from './panels/InfoViewRow';
import {QuickJumpPanel} from './panels/QuickJumpPanel';
import {RequestProxyPanel} from './panels/RequestProxyPanel';
import {SessionKeyPanel} from './panels/SessionKeyPanel';
import {VeskToastPanel} from './panels/VeskToastPanel';
import {jsonText} from './widgets/jsonText';
import {closeDialogs, TOOLS_LAYER} from './widgets/dialogs';
import {SwitchRow} from './widgets/rows';

const SHARE_OF_SCREEN = 0.92;

/** The debug tools in a sheet above the page. */
export function DebugSettingsPanel({onClosed}: {onClosed: () => void}) {
  const {height} = useWindowDimensions();
  const [isOpen, setOpen] = useState(true);
  const [debugsWebViews, setDebugsWebViews] = useState(false);
  // The tools show values from other modules, which don't report their changes.
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  const close = () => setOpen(false);

  useEffect(() => {
    const subscriptions = [
      DeviceEventEmitter.addListener('UPDATE_USER_AUTH_ROLE', refresh),
      BackHandler.addEventListener('hardwareBackPress', () => {
        setOpen(false);
        return true;
      }),
    ];
    return () => {
      subscriptions.forEach(subscription => subscription.remove());
      closeDialogs();
    };
  }, []);

  const settle = (isVisible: boolean) => {
    if (isVisible) return;
    onClosed();
    appEventBus.emit(DEBUG_TOOL_FINISH_BTN_KEY);
  };

  return (
    <Drawer
      aria-label="Debug Settings"
      fullScreen
      drawerPosition="bottom"
      visible={isOpen}
      zIndex={TOOLS_LAYER}
      maskOpacity={0.3}
      drawerHeight={height * SHARE_OF_SCREEN}
      style={styles.sheet}
      onAnimationEnd={settle}
    >
      <Header
        title="Debug Settings"
        hasBorderBottom
        style={styles.header}
        leftNode={[{text: '完成', handler: close}]}
        rightNode={[{text: '更多', handler: () => void openMoreMenu()}]}
      />
      <ScrollView contentContainerStyle={styles.tools}>
        <AppAfterLoginPanel refresh={refresh} />
        <QuickJumpPanel close={close} />
        <AppAssembleInfoPanel />
        {appBuildConfig.CAN_USE_DEBUG_TOOL && <AppTestIconSwitch />}
        <SwitchRow
          title="是否可以关闭升级弹框"
          value={DebugSettings.getCanCloseUpgradeModal()}
          onValueChange={value => {
            DebugSettings.setCanCloseUpgradeModal(value);
            refresh();
            Toast.success('下次登录时生效');
          }}
        />
        <SwitchRow
          title="是否展示 App 更新弹框"
          value={DebugSettings.getCheckAppUpgrade()}
          onValueChange={value => {
            DebugSettings.setCheckAppUpgrade(value);
            refresh();
          }}
        />
        <SwitchRow
          title="是否打开Android WebView调试"
          value={debugsWebViews}
          onValueChange={value => {
            WebViewHelper.enableWebViewDebug(value);
            setDebugsWebViews(value);
          }}
        />
        <VeskToastPanel />
        <SessionKeyPanel refresh={refresh} />
        <InfoViewRow title="APP_INFO" read={async () => jsonText(await DeviceUtils.getDeviceInfo())} />
        <InfoViewRow title="USER_INFO" read={() => jsonText(redact(userInstance.getInfo()))} />
        <RequestProxyPanel refresh={refresh} />
        <HttpCapturePanel refresh={refresh} />
        <ConsoleLogPanel refresh={refresh} />
        <ErrorHistoryPanel refresh={refresh} />
        <SafeFooter />
      </ScrollView>
    </Drawer>
  );
}

const styles = StyleSheet.create({
  sheet: {borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden'},
  header: {borderTopLeftRadius: 12, borderTopRightRadius: 12},
  tools: {paddingHorizontal: 16, paddingBottom: 20},
});
